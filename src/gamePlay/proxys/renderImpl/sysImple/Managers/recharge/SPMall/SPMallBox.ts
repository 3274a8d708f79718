import type { Label, List, Sprite } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { countDown } from '#src/game/bry/render/sysTools/utils/timer/countDown';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { PfApi } from '#src/pf/PfApi';
import { SysRef } from '../../../SysRef';
import type { ChoicenessInfo } from '../../choiceness/ChoicenessTpl';
import { itemsOf } from '../../item/itemsOf';
import { EconomySrv } from '../shared/EconomySrv';
import { SPMallCmd } from './SPMallCmd';

export interface MallPack {
  tpl: ChoicenessInfo;
  /** What the player has of it: the second at which it ends, -1 for never. */
  data: { time: number } | null;
}

interface Controls {
  name: Label;
  desc: Label;
  rwds: List;
  acted: Sprite;
  forever: Sprite;
  month: Sprite;
  week: Sprite;
  time: Label;
  btnBuy: ScaleButton;
  yb: Sprite;
  price: Label;
}

const never = -1;

/** A pack that opens privileges. */
export class SPMallBox extends Cell<MallPack, Controls> {
  override built(): void {
    super.built();
    this.controls.btnBuy.on('click', this, this.buy);
  }

  protected override showRecord(pack: MallPack): void {
    const { name, desc, rwds, forever, month, week } = this.controls;
    const { tpl } = pack;
    name.text = tpl.name;
    desc.text = tpl.desc;
    rwds.array = itemsOf(tpl.rwd);
    forever.visible = !tpl.day;
    month.visible = tpl.day === 30;
    week.visible = tpl.day === 7;
    this.showState(pack);
  }

  private showState({ tpl, data }: MallPack): void {
    const { acted, btnBuy, yb, price, time } = this.controls;
    const end = data?.time ?? 0;
    const left = end === never ? 0 : end - MyLogicData.data.serverNow;
    const active = end === never || left > 0;
    acted.visible = active;
    btnBuy.visible = !active;
    yb.visible = !tpl.rechargeid;
    price.text = priceOf(tpl);
    countDown(time, tpl.day ? left * 1000 : 0, { ended: () => this.showRecord(this.dataSource!) });
  }

  private buy(): void {
    const { rechargeid, index } = this.dataSource!.tpl;
    if (rechargeid) EconomySrv.rechargeGoods(rechargeid);
    else SysRef.sendRpcNotice(SPMallCmd.REQ_MALL_GET, { index });
  }
}

function priceOf({ rechargeid, nowPrice }: ChoicenessInfo): string {
  if (!rechargeid) return `${nowPrice}购买`;
  const goods = TplTable.getTbl(TplType.RECHARGE).findTplInfo(rechargeid);
  return goods ? PfApi.getMe().rmb2PFMoneyDesc(goods.needMoney) : '';
}
