import type { Button, List, Picture } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { itemsOf } from '../item/itemsOf';
import { moneyText } from '../price/moneyText';
import { EconomySrv } from '../recharge/shared/EconomySrv';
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
  override built(): void {
    super.built();
    this.controls.btnGet.on('click', this, this.buy);
  }

  protected override showRecord({ row, price, sold }: Offer): void {
    const { rwds, tip, btnGet } = this.controls;
    rwds.array = itemsOf(row.rwd);
    tip.visible = false;
    btnGet.disabled = sold;
    btnGet.label = sold ? '已售空' : moneyText(price);
  }

  /** Nothing is charged where nothing can be bought, and right after another purchase. */
  private buy(): void {
    if (!EconomySrv.rechargeGoods(this.dataSource!.row.rechargeID)) SendMsgTools.message('未充值');
  }
}
