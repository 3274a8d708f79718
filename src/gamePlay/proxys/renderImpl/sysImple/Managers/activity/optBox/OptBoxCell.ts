import type { Label, List, RichLabel, Sprite } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { PfApi } from '#src/pf/PfApi';
import { itemsOf } from '../../item/itemsOf';
import type { IconGridNameCell } from '../../Others/runtime/IconGridNameCell';
import { EconomySrv } from '../../recharge/shared/EconomySrv';
import { OptBoxTip } from './OptBoxTip';
import { choiceOf, isFree, leftOf, type OptPack, type Slot, slotsOf } from './OptPack';

interface Controls {
  name: Label;
  /** The part of the pack that is always the same. */
  rwd: IconGridNameCell;
  add: Sprite;
  rwds: List;
  /** How often it can still be had. */
  desc: RichLabel;
  done: ScaleButton;
  buy: ScaleButton;
  gotted: Sprite;
  change: Sprite;
}

/** A pack: it is sold once something was picked from each of its pools. */
export class OptBoxCell extends Cell<OptPack, Controls> {
  override built(): void {
    super.built();
    const { done, add, change, buy } = this.controls;
    for (const control of [done, add, change]) control.on('click', this, this.choose);
    buy.on('click', this, this.purchase);
  }

  protected override showRecord(pack: OptPack): void {
    const { name, rwd, add, rwds, desc, done, buy, gotted, change } = this.controls;
    const { rTpl } = pack;
    const { slots } = this;
    const left = leftOf(pack);
    const complete = slots.every(({ val }) => val > 0);
    const goods = TplTable.getTbl(TplType.RECHARGE).findTplInfo(rTpl.id);
    const price = goods ? PfApi.getMe().rmb2PFMoneyDesc(goods.needMoney) : '';
    name.text = rTpl.name;
    [rwd.dataSource] = itemsOf(rTpl.rwd);
    rwds.array = slots;
    add.visible = slots.length > 0;
    desc.visible = left > 0;
    desc.innerHTML = `限购${RTTool.cStr(left, textColor.goodLight)}次`;
    done.visible = left > 0 && !complete;
    buy.visible = left > 0 && complete;
    buy.label = isFree(rTpl) ? '免费领取' : price;
    gotted.visible = left === 0;
    change.visible = add.visible && buy.visible;
  }

  private get slots(): Slot[] {
    const { rTpl, man } = this.dataSource!;
    return slotsOf(rTpl, man.getVal(rTpl.id));
  }

  private choose(): void {
    if (!this.controls.gotted.visible) OptBoxTip.getMe().open(this.dataSource!);
  }

  private purchase(): void {
    const { rTpl, man } = this.dataSource!;
    const choice = choiceOf(this.slots);
    const goods = TplTable.getTbl(TplType.RECHARGE).findTplInfo(rTpl.id);
    if (man.isOver) SendMsgTools.message('活动已结束');
    else if (MyLogicData.VipLev < rTpl.vip) SendMsgTools.message('VIP等级不足');
    else if (isFree(rTpl)) man.claim(rTpl.id, choice);
    else if (goods) EconomySrv.gotoPrepay(goods, String(choice));
  }
}
