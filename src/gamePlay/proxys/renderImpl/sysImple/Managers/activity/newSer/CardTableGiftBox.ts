import type { Label, List } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { PfApi } from '#src/pf/PfApi';
import { itemsOf } from '../../item/itemsOf';
import { sellForMoney } from '../../recharge/shared/sellForMoney';
import type { RmbInfo } from '../tpl/RmbTpl';

/** A pack of which the player can buy some more. */
export interface GiftPack {
  tpl: RmbInfo;
  count: number;
}

interface Controls {
  item: List;
  count: Label;
  buy: ScaleButton;
}

/** A pack with its price. */
export class CardTableGiftBox extends Cell<GiftPack, Controls> {
  protected override showRecord({ tpl, count: left }: GiftPack): void {
    const { item, count, buy } = this.controls;
    const goods = TplTable.getTbl(TplType.RECHARGE).findTplInfo(tpl.id);
    item.array = itemsOf(tpl.rwd);
    count.text = `剩余${left}`;
    sellForMoney(buy, tpl.id, { price: PfApi.getMe().rmb2PFMoneyDesc(goods?.needMoney ?? '') });
    if (left <= 0) buy.disabled = true;
  }
}
