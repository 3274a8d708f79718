/*
 * Drives the start of the runtime and the timed updates of its leaders. The inherited start calls
 * initializeFramework, which has the configer read the environment; the configer reports back
 * through envParsed or envError. On success the result is copied into inherited fields before the
 * start events go out to the framework listeners. Suspend and resume add the leader timer to the
 * base class's running flag, which gates the queues.
 */
import { create, timer } from '#engine';
import type { BundleContext } from './BundleContext';
import { FrameworkAbstract } from './FrameworkAbstract';
import { type EnvironmentTarget, FrameworkEnvConfiger } from './FrameworkEnvConfiger';
import { FrameworkEvent } from './FrameworkEvent';

/** Reads the environment, starts its bundles and updates their leaders. */
export class Framework extends FrameworkAbstract implements EnvironmentTarget {
  private static instance: Framework | null = null;

  private readonly configer = new FrameworkEnvConfiger(this);

  /** Leaders are updated at this interval in milliseconds; 0 leaves them alone. */
  constructor(readonly updateSpace = 30) {
    super();
  }

  /** The one framework; the first caller decides its class. */
  static getInstance(RuntimeClass: new () => Framework = Framework): Framework {
    Framework.instance ??= create(RuntimeClass);
    return Framework.instance;
  }

  /**
   * The base method must run first, since it fills pathEnv and pathPlugins from the properties.
   * Loading parses in the same call, so envParsed or envError has run before start goes on to
   * resume.
   */
  override initializeFramework(systemContext: BundleContext): void {
    super.initializeFramework(systemContext);
    const { pathEnv, pathPlugins } = this;
    this.logger.info(`系统启动中...<env = ${pathEnv}, plugins = ${pathPlugins}>`);
    this.configer.load(pathEnv);
  }

  envParsed(): void {
    const { firstTotem, symbolics } = this.configer;
    if (!firstTotem) {
      this.logger.fatal(`错误的配置文件！没有指定启动图腾！${this.pathEnv}`);
      return;
    }
    this.firstTotem = firstTotem;
    this.symbolics = symbolics;
    this.logger.info(`系统环境配置完成. 启动图腾：[${firstTotem}]`);
    // START makes the totem manager fill its pending lists from symbolics, so that field must be
    // set by now.
    this.dispatchFrameworkEvent(new FrameworkEvent(FrameworkEvent.START));
    this.dispatchFrameworkEvent(new FrameworkEvent(FrameworkEvent.BUNDLE_LOADED));
  }

  envParsing(progress: number): void {
    this.logger.info(`加载配置 ... ${Math.floor(progress * 100)}%`);
  }

  envError(errorID: number, text: string): void {
    this.logger.fatal(`配置时出错 [${errorID}:${text}]`);
  }

  loadTotem(totem: string): void {
    const symbolics = this.totemManager.getTotemSymbolics(totem);
    for (const symbolic of this.bundleManager.getSortedSymbolics(symbolics)) {
      this.bundleManager.installBundle(symbolic);
    }
  }

  update(): void {
    this.updateLeaders();
  }

  updateLeaders(): void {
    if (this.totemManager.isTotemAlreadyActived()) this.totemManager.updateLeaders();
  }

  override suspend(): void {
    super.suspend();
    timer.clear(this, this.update);
  }

  override resume(): void {
    super.resume();
    if (this.updateSpace > 0) timer.loop(this.updateSpace, this, this.update);
  }
}
