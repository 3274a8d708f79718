import type { Button, Label, List } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SysRef } from '../../SysRef';
import type { PartnerItem } from '../arena/PartnerItem';
import { itemsOf } from '../item/itemsOf';
import { sellForMoney } from '../recharge/shared/sellForMoney';
import { GrowthGiftCmd } from './GrowthGiftCmd';
import type { GrowthPart } from './GrowthPack';
import { headOf } from './headOf';

interface Controls {
  labTxt: Label;
  boxCard: PartnerItem;
  listFree: List;
  btnFree: Button;
  listCost: List;
  btnCost: Button;
}

/** A part of a pack: what is free, and what is sold. */
export class GrowthGiftItemCell extends Cell<GrowthPart, Controls> {
  override built(): void {
    super.built();
    this.controls.btnFree.on('click', this, this.take);
  }

  protected override showRecord({ info, open, taken, bought, ends }: GrowthPart): void {
    const { labTxt, boxCard, listFree, btnFree, listCost, btnCost } = this.controls;
    const closed = !open || MyLogicData.data.serverNow > ends;
    labTxt.text = info.desc;
    boxCard.dataSource = headOf(info.heroId);
    listFree.array = itemsOf(info.freeReward);
    btnFree.label = taken ? '已领取' : '领取';
    btnFree.disabled = closed || taken;
    listCost.array = itemsOf(info.payReward);
    sellForMoney(btnCost, info.nrechargeid, { price: info.sPrice, soldOut: bought && '已购买' });
    if (closed) btnCost.disabled = true;
  }

  private take(): void {
    const { heroId } = this.dataSource!.info;
    SysRef.sendRpcNotice(GrowthGiftCmd.REQ_HEROPACKS_PRIZE, { heroid: heroId });
  }
}
