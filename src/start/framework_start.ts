import { device, loader, page, sound, stage, textDefaults, timer } from '#engine';
import { ResRef } from '#src/game/bry/render/sysTools/utils/ResRef';
import { SimAPI } from '#src/simAPI/SimAPI';
import { BundleContext } from '#src/vemo/framework/BundleContext';
import { Framework } from '#src/vemo/framework/Framework';
import { FrameworkEvent } from '#src/vemo/framework/FrameworkEvent';
import type { IFrameworkHandler } from '#src/vemo/framework/roles';
import { WebGameRuntime } from '#src/vemo/framework/WebGameRuntime';
import { isSettings } from '#src/vemo/tools/GameArgs';
import { ErrorReport } from './ErrorReport';
import { registerBundles } from './registerBundles';

const sweepInterval = 1000;

/** Starts the client: the boot settings, the engine, then the framework with its bundles. */
export class framework_start implements IFrameworkHandler {
  runtime: Framework | null = null;

  constructor() {
    this.configGameArgs();
  }

  frameworkHandle(event: FrameworkEvent): void {
    if (event.type === FrameworkEvent.START) this.printIncludeBundles();
  }

  /** A settings service that the page names replaces the page's own settings as a whole. */
  private configGameArgs(): void {
    const url = globalThis.gameArgsUrl;
    if (!url) {
      this.init();
      return;
    }
    const failed = () => this.settingsFailed();
    SimAPI.sendURLRequest(url, null, 'json', (answer) => this.takeSettings(answer), failed);
  }

  private takeSettings(answer: unknown): void {
    if (!isSettings(answer)) {
      this.settingsFailed();
      return;
    }
    // Which resources there are, the page knows when the service does not.
    const resCfgVer = answer.resCfgVer || globalThis.gameArgs?.resCfgVer;
    globalThis.gameArgs = { ...answer, resCfgVer };
    this.init();
  }

  private settingsFailed(): void {
    page.alert('获取游戏配置失败，请点击刷新', () => page.reload());
  }

  private init(): void {
    stage.alignX = 'center';
    stage.alignY = 'top';
    new ErrorReport().install();
    textDefaults.fontSize = 22;
    if (page.address.includes('internalSimMobile')) device.isDesktop = false;
    if (!device.isDesktop) stage.screenMode = 'vertical';
    sound.musicVolume = 0.125;
    sound.soundVolume = 0.5;
    loader.retryCount = 0;
    // The page has it already, perhaps from another host, and in apps with its version.
    if (page.picture) loader.place('ui/common/dl_di.jpg', page.picture);
    this.startUpRunTime();
    timer.loop(sweepInterval, ResRef, ResRef.updateRef);
    textDefaults.font = 'SIMKAI';
  }

  private startUpRunTime(): void {
    registerBundles();
    this.runtime = Framework.getInstance(WebGameRuntime);
    this.runtime.addFrameworkListener(this);
    this.runtime.start(new BundleContext(this.runtime, stage, null));
  }

  private printIncludeBundles(): void {
    const { logger, symbolics } = this.runtime!;
    logger.info('系统中引入的模块：');
    for (const entry of symbolics.values()) {
      logger.info(`${entry.getSymbolic()}-->${entry.getPath()}`);
    }
  }
}
