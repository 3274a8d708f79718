import type { Sprite } from '#engine';
import type { DisplayMaster } from '#src/game/display/master/DisplayMaster';
import { DisplayMasterNotice } from '#src/game/display/master/DisplayMasterNotice';
import { GameStageState } from '#src/game/display/master/GameStageState';
import { LoaderNotice } from '#src/game/resource/loader/LoaderNotice';
import type { ResLoader } from '#src/game/resource/loader/ResLoader';
import type { BundleContext } from '#src/vemo/framework/BundleContext';
import type { Leader } from '#src/vemo/framework/Leader';
import { BootView, type ProgressInfo } from './BootView';

/** Shows the loading screen and has the resource side begin. */
export class BootProxy {
  private preloader: Sprite | null = null;
  private resource: ResLoader | null = null;
  private view: BootView | null = null;

  constructor(
    private readonly leader: Leader,
    private readonly context: BundleContext,
  ) {
    this.findPartners();
  }

  get bootView(): BootView {
    this.view ??= new BootView();
    return this.view;
  }

  preLoading(): void {
    if (!this.preloader || !this.resource) this.findPartners();
    this.bootView.clearProgress();
    this.preloader?.addChild(this.bootView);
    this.leader.send(DisplayMasterNotice.CHANGE_STATE, GameStageState.PRELOADING);
    this.resource?.handleBootCommand(LoaderNotice.START_PRELOADING, { bootView: this.bootView });
  }

  /** A map is being entered; the map side changes the stage's state itself. */
  mapLoading(): void {
    this.preloader?.addChild(this.bootView);
    this.leader.logger.error('no notice info exist');
    this.bootView.clearProgress();
  }

  /** While players look at the login, or wait behind it, the rest of the game is loaded. */
  handleGameStateChange(state: string): void {
    if (state === GameStageState.NORMAL) this.bootView.removeSelf();
    else this.resource?.handleBootCommand(LoaderNotice.ADD_FEATURES);
  }

  handleResVerOk(): void {
    this.bootView.once('appeared', this, this.goOnLoading);
    this.bootView.createLoadingView();
  }

  showProgress(progInfo: ProgressInfo): void {
    this.bootView.showProgress(progInfo);
  }

  showProgressPic(show: boolean): void {
    this.bootView.showProgressPic(show);
  }

  private goOnLoading(): void {
    this.resource?.handleBootCommand(LoaderNotice.SCREEN_SHOWN);
  }

  /** The resource leader is not there yet when the boot leader is made. */
  private findPartners(): void {
    const display = this.context.getLeaderByTotem('display') as DisplayMaster | null;
    if (!display) return;
    this.preloader = display.getGameStage().getPreloader();
    this.resource = this.context.getLeaderByTotem('resource') as ResLoader | null;
  }
}
