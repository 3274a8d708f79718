import { type Tween, type TweenValues, tweener } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import type { zhujiemian1UI } from '#src/gamePlay/ui/funEntrance/zhujiemian1UI';

/** Dots that must not be missed while their buttons are folded away. */
const watchedDots = [
  ...(['imgTipWeafare', 'imgTipFirstCharge', 'imgTipAllGift', 'imgTipRift'] as const),
  ...(['imgTipFund', 'imgTipLimit', 'imgTipHitRwd', 'imgTipMerge'] as const),
  ...(['imgTipSuperReturn', 'imgTipGrowUp', 'imgTipLogin', 'imgTipOffer'] as const),
  ...(['imgTipSeven', 'imgTipNewRank'] as const),
];

const restY = 64;
const pulledY = 104;

/** Folds the group of activity buttons up under the player's bar, by a knob that is pulled. */
export class LeftTopFold {
  private _actVis = true;
  private pull: Tween | null = null;

  constructor(private readonly ui: zhujiemian1UI) {
    const { btnActPanel } = ui;
    btnActPanel.on('down', this, this.pulled).on('up', this, this.released);
    btnActPanel.on('out', this, this.left);
    for (const name of watchedDots) ui[name].on('visible', this, this.checkDot);
    ui.boxTipAct.visible = false;
  }

  get ActVis(): boolean {
    return this._actVis;
  }

  set ActVis(value: boolean) {
    this._actVis = value;
    const { boxLT1, btnActPanel, boxTipAct } = this.ui;
    const picture = value ? 'sbtn_shouqi.png' : 'sbtn_zhankai.png';
    const end = () => {
      btnActPanel.skin = ResLoader.getFullResUrl('uiACBase', picture);
    };
    boxTipAct.visible = !value;
    const place = value ? { y: 88, alpha: 1 } : { y: -500, alpha: 0 };
    tweener.to(boxLT1, place, 300, { replace: true, end });
    if (!value) this.checkDot();
  }

  /** The knob's own dot shows while one of the watched ones does in the group. */
  checkDot(): void {
    const { ui } = this;
    ui.imgTipActPanel.visible = watchedDots.some(
      (name) => ui[name].visible && ui[name].isIn(ui.boxLT1),
    );
  }

  private pulled(): void {
    this.move({ y: pulledY }, 50);
  }

  private released(): void {
    this.move({ y: restY }, 100, () => this.flip());
  }

  private left(): void {
    if (this.ui.btnActPanel.y !== restY) this.move({ y: restY }, 100);
  }

  private flip(): void {
    const turnIn = () => {
      this.ui.btnActPanel.skewY = -90;
      this.move({ skewY: 0 }, 100);
    };
    this.move({ skewY: 90 }, 100, turnIn);
  }

  /** Replaces only the knob's own movement: `ScaleButton` moves it too. */
  private move(values: TweenValues<ScaleButton>, time: number, end?: () => void): void {
    this.pull?.clear();
    this.pull = tweener.to(this.ui.btnActPanel, values, time, { end });
  }
}
