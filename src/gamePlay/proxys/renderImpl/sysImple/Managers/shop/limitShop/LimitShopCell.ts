import type { Label, List } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { SysRef } from '../../../SysRef';
import { itemsOf } from '../../item/itemsOf';
import { moneyText } from '../../price/moneyText';
import { EconomySrv } from '../../recharge/shared/EconomySrv';
import { LimitShopCmd } from './LimitShopCmd';
import type { LimitShopInfo } from './LimitShopTpl';

export interface LimitPack extends LimitShopInfo {
  /** How often it was taken in this period. */
  limit: number;
}

interface Controls {
  btnCharge: ScaleButton;
  listItem: List;
  count: Label;
}

/** A pack of the limited shop. */
export class LimitShopCell extends Cell<LimitPack, Controls> {
  override built(): void {
    super.built();
    this.controls.btnCharge.on('click', this, this.take);
  }

  protected override showRecord({ limit, count: most, price, ...pack }: LimitPack): void {
    const { btnCharge, listItem, count } = this.controls;
    const soldOut = limit >= most;
    btnCharge.label = soldOut ? '已售罄' : isFree(pack) ? price : moneyText(price);
    btnCharge.disabled = soldOut;
    listItem.array = itemsOf(pack.reward);
    count.text = `剩余：${Math.max(most - limit, 0)}`;
  }

  private take(): void {
    const { nrechargeid } = this.dataSource!;
    if (isFree(this.dataSource!))
      SysRef.sendRpcNotice(LimitShopCmd.REQ_LIMITSHOP_REWARD, { nrechargeid });
    else EconomySrv.rechargeGoods(nrechargeid);
  }
}

const isFree = ({ nrechargeid }: Pick<LimitPack, 'nrechargeid'>) => nrechargeid < 0;
