import type { Button, List, Picture } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { itemsOf } from '../item/itemsOf';
import { moneyText } from '../price/moneyText';
import { sellForMoney } from '../recharge/shared/sellForMoney';
import type { HitRwdInfo } from './HitRwdTpl';

/** What a pack has for money. */
interface Offer {
  row: HitRwdInfo;
  /** In yuan. */
  price: number;
  sold: boolean;
}

interface Controls {
  rwds: List;
  tip: Picture;
  btnGet: Button;
}

/** The items of a pack with the button that buys them. */
export class HitRwdBox extends Cell<Offer, Controls> {
  protected override showRecord({ row, price, sold }: Offer): void {
    const { rwds, tip, btnGet } = this.controls;
    rwds.array = itemsOf(row.rwd);
    tip.visible = false;
    sellForMoney(btnGet, row.rechargeID, { price: moneyText(price), soldOut: sold && '已售空' });
  }
}
