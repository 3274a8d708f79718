import { HTMLColor } from '#src/game/bry/render/sysTools/utils/HTMLColor';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { nameOffset, yibaoUI } from '#src/gamePlay/ui/jewel/yibaoUI';
import { SysRef } from '../../SysRef';
import { ItemCmd } from '../item/ItemCmd';
import { Price } from '../price/Price';
import { showRows } from '../tips/showRows';
import { TipsBase } from '../tips/TipsBase';
import { fillMiddle } from './fillMiddle';
import { heldJewel } from './heldJewel';
import { JewelCmd } from './JewelCmd';
import type { JewelIntenInfo } from './JewelIntenTpl';
import { effectOf } from './JewelTip';
import { jewelAttrs, levelsOfJewel } from './shared/jewelAttrs';

const success = 0;

/** Raises the level of a jewel for materials. */
export class JewelIntenManager extends TipsBase<ItemRecord, yibaoUI> {
  constructor() {
    super(yibaoUI);
  }

  override initManager(): void {
    this.hear(JewelCmd.RET_INTENS, this.takeResult);
    this.hear(JewelCmd.RET_RESOLVE, ({ thecode }) =>
      SendMsgTools.msgByOper(JewelCmd.RET_RESOLVE, thecode),
    );
    this.onCall(ItemCmd.UPDATE_BAG_ITEM, this.showAnew);
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({ btnIntens: this.intensify });
  }

  override renderInfo(): void {
    const { view, _info: jewel } = this;
    const { param1: level = 0, baseInfo } = jewel;
    const next = levelsOfJewel(jewel)[level + 1];
    const nameAt = (at: number, color: string) =>
      RTTool.cStr(`${baseInfo!.name} `, HTMLColor.NORMAL_BROWN) + RTTool.cStr(`+${at}`, color);
    view.boxItem.dataSource = jewel;
    view.htmlName1.innerHTML = nameAt(level, HTMLColor.NORMAL_GREEN);
    view.htmlName2.innerHTML = nameAt(level + 1, HTMLColor.NORMAL_RED);
    view.htmlName1.centerX = next ? -nameOffset : 0;
    for (const part of [view.htmlName2, view.imgArrow, view.boxCost]) part.visible = !!next;
    view.boxFull.visible = !next;
    this.showAttrs(next);
    this.showNext(next);
  }

  /** Every attribute of the next level, beside what it is now. */
  private showAttrs(next: JewelIntenInfo | undefined): void {
    const { boxAttr, listAttrs } = this.view;
    const now = jewelAttrs(this._info);
    const rows = next
      ? jewelAttrs(this._info, next.level).map(({ type, value: nextValue }) => {
          return { type, value: now.find((one) => one.type === type)?.value ?? 0, nextValue };
        })
      : now;
    showRows(boxAttr, listAttrs, rows);
  }

  private showNext(next: JewelIntenInfo | undefined): void {
    const { boxDesc, htmlEff, listCost } = this.view;
    boxDesc.visible = !!next && next.buffDesc !== '0';
    if (!next) return;
    htmlEff.innerHTML = effectOf(next.level, next.buffDesc);
    fillMiddle(listCost, Price.itemsIn(next.cost));
  }

  private intensify(): void {
    const itemonlyid = this._info.i64Id!;
    const wearer = SysRef.cardEquipManager.getOnlyidByEquipId(itemonlyid);
    this.sendRpcNotice(JewelCmd.REQ_INTENS, { itemonlyid, cardonlyid: Math.max(wearer, 0) });
  }

  private takeResult(result: netData.pbQueryIntensifyYiBaoRet): void {
    SendMsgTools.msgByOper(JewelCmd.RET_INTENS, result.thecode);
    if (result.thecode === success) this.raise(result);
    this.showAnew();
  }

  private raise({ cardonlyid, itemonlyid, newilev }: netData.pbQueryIntensifyYiBaoRet): void {
    const held = MyLogicData.data.bag.items.get(itemonlyid);
    if (cardonlyid) SysRef.cardEquipManager.updateSingleInfo(itemonlyid, 'param1', newilev);
    else if (held) held.param1 = newilev;
  }

  /** There may be more or less of the materials, and a new record of the jewel itself. */
  private showAnew(): void {
    if (!this.isOpen) return;
    this._info = heldJewel(this._info);
    this.afterOpen();
  }
}
