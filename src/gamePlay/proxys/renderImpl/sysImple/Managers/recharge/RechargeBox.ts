/*
 * Shows one offer of ingots and starts its payment on a tap. The list supplies the table row and
 * whether it was bought before; the cell keeps no state of its own and passes the row to
 * `EconomySrv`.
 */
import { type Label, type Picture, type PointerInfo, type Sprite, tweener } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import type { ReChargeInfo } from './ReChargeTpl';
import { EconomySrv } from './shared/EconomySrv';

interface Offer {
  tpl: ReChargeInfo;
  /** Bought at least once: there is no bonus any more. */
  hasGet: boolean;
}

interface Controls {
  boxGoods: Sprite;
  num: Label;
  price: Label;
  icon: Picture;
  /** The badge of the bonus. */
  tip: Picture;
  bonus: Label;
}

const pressTime = 100;

/** Ingots that are sold for money. */
export class RechargeBox extends Cell<Offer, Controls> {
  override built(): void {
    super.built();
    this.on('click', this, this.buy);
  }

  protected override showRecord({ tpl, hasGet }: Offer): void {
    const { num, price, icon, tip, bonus } = this.controls;
    num.text = `${tpl.yb}元宝`;
    price.text = tpl.name;
    icon.skin = ResLoader.getFullResUrl('icon', tpl.resID);
    bonus.text = `+${tpl.firstCharge}`;
    // Only the badge depends on earlier purchases; the bonus text is written either way.
    tip.visible = !hasGet;
  }

  private buy(info: PointerInfo): void {
    info.stop();
    this.shrink();
    EconomySrv.gotoPrepay(this.dataSource!.tpl);
  }

  private shrink(): void {
    const { boxGoods } = this.controls;
    const end = () => tweener.to(boxGoods, { scaleX: 1, scaleY: 1 }, pressTime);
    // Shrinks to 0.9 and, through `end`, grows back to 1. Both are fixed scales, so quick taps do
    // not add up.
    tweener.to(boxGoods, { scaleX: 0.9, scaleY: 0.9 }, pressTime, { replace: true, end });
  }
}
