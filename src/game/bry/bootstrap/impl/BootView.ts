import { create, type events, page, Sprite, type SpriteEvents, stage, timer } from '#engine';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { HTMLColor } from '#src/game/bry/render/sysTools/utils/HTMLColor';
import { Framework } from '#src/vemo/framework/Framework';
import { LoadingView } from './LoadingView';

/** How far the client has come with one of several steps. */
export interface ProgressInfo {
  /** 0 to 1 within the step. */
  progress: number;
  desc: string;
  /** Number of the step, counted from 1. */
  curDoor: number;
  /** How many steps there are. */
  maxDoor: number;
}

const reloadHint = "如果无法进入游戏，<span color='#7afb1e' href=''>请点击刷新</span>";

/** After so many milliseconds the hint shows without the bar, and lost pictures are asked for again. */
const patience = 3000;

/**
 * The loading screen; empty until its pictures can be addressed.
 *
 * Raises 'appeared' when the player is about to see it.
 */
export class BootView extends Sprite {
  declare readonly [events]: SpriteEvents & { appeared: undefined };

  private loadingView: LoadingView | null = null;

  createLoadingView(): void {
    const view = create(LoadingView);
    view.anchorX = 0.5;
    view.anchorY = 0.5;
    Object.assign(view.labDesc.style, {
      color: HTMLColor.NORMAL_WHITE,
      stroke: 4,
      strokeColor: HTMLColor.STROKE_COLOR,
      align: 'center',
    });
    view.imgProg.once('loaded', this, this.appear);
    timer.once(patience, this, this.appear);
    timer.once(patience, this, this.showAnew);
    view.labDesc.on('link', this, this.reloadPage);
    view.labQQ.text = Framework.getInstance().getText('system.serviceQQ');
    this.loadingView = this.addChild(view);
    this.clearProgress();
    stage.on('resize', this, this.placeInMiddle);
    this.placeInMiddle();
  }

  showProgress({ progress, desc, curDoor, maxDoor }: ProgressInfo): void {
    if (!this.loadingView) return;
    this.fillBar((progress + curDoor - 1) / maxDoor);
    this.loadingView.labDesc.innerHTML = reloadHint + desc;
    this.loadingView.imgYBTip.visible = LoginInfo.newPlayer;
  }

  clearProgress(): void {
    if (!this.loadingView) return;
    this.fillBar(0);
    this.loadingView.labDesc.innerHTML = '';
  }

  showProgressPic(show: boolean): void {
    this.visible = show;
  }

  reloadPage(): void {
    page.reload();
  }

  private appear(): void {
    stage.screen?.appear();
    this.event('appeared');
  }

  /** Pictures that could not be had are asked for whenever they come to the stage. */
  private showAnew(): void {
    this.loadingView!.removeSelf();
    this.addChild(this.loadingView!);
  }

  private fillBar(fraction: number): void {
    const bar = this.loadingView!.imgProg;
    const share = Math.min(Math.max(fraction, 0), 1);
    bar.clip = { x: 0, y: 0, width: bar.width * share, height: bar.height };
  }

  private placeInMiddle(): void {
    this.pos(stage.width / 2, stage.height / 2);
  }
}
