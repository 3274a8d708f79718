import { type Sprite, type TweenValues, tweener } from '#engine';
import type { zhujiemian1UI } from '#src/gamePlay/ui/funEntrance/zhujiemian1UI';

/** Dots that must not be missed while their buttons are folded away. */
const watchedDots = ['imgTipDailyTask', 'imgTipMail', 'imgTipFriend', 'imgTipVideo'] as const;

/** Folds the row and the column of fixed buttons into the corner where they meet. */
export class CornerFold {
  private _boxLDVis = true;
  private readonly _boxLDHX: number;
  private readonly _boxLDVY: number;

  constructor(private readonly ui: zhujiemian1UI) {
    this._boxLDHX = ui.boxLDH.x;
    this._boxLDVY = ui.boxLDV.y;
    ui.boxTip.visible = false;
    for (const name of watchedDots) ui[name].on('visible', this, this.checkDot);
    this.checkDot();
  }

  get BoxLDVis(): boolean {
    return this._boxLDVis;
  }

  set BoxLDVis(value: boolean) {
    this._boxLDVis = value;
    const { boxLDH, boxLDV, boxTip, btnExpend } = this.ui;
    boxTip.visible = !value;
    btnExpend.rotation = value ? 0 : 45;
    move(boxLDH, { x: value ? this._boxLDHX : 167 }, value);
    move(boxLDV, { y: value ? this._boxLDVY : 119 }, value);
  }

  private checkDot(): void {
    const { ui } = this;
    ui.imgTipExpend.visible = watchedDots.some((name) => ui[name].visible);
  }
}

function move(group: Sprite, place: TweenValues<Sprite>, shown: boolean): void {
  if (shown) group.visible = true;
  const end = () => {
    group.visible = shown;
  };
  tweener.to(group, { ...place, alpha: shown ? 1 : 0 }, 300, { replace: true, end });
}
