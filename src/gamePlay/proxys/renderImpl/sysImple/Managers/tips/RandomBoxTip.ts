import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { boxtipsUI } from '#src/gamePlay/ui/tips/boxtipsUI';
import { doors } from '../../doors';
import { ItemTool } from '../item/ItemTool';
import { itemOf } from '../item/itemOf';
import { SummonCmd } from '../summon/SummonCmd';
import type { SummonInfo } from '../summon/SummonTpl';
import { RandomBoxRwdTip } from './RandomBoxRwdTip';
import { TipsBase } from './TipsBase';

/** Opens as many boxes with keys as the player says. */
export class RandomBoxTip extends TipsBase<ItemRecord, boxtipsUI> {
  private row: SummonInfo | null = null;
  private key: ItemRecord | null = null;
  private chosen = 0;
  private most = 0;

  constructor() {
    super(boxtipsUI, 'boxtips');
  }

  override initPanel(): void {
    const { sliderVal } = this.view;
    this.place({ free: true });
    sliderVal.changeHandler = (value) => {
      this.Num = value;
    };
    this.onClick({
      btnClose: this.closeMe,
      btnRec: () => this.choose(this.chosen - 1),
      btnAdd: () => this.choose(this.chosen + 1),
      btnRwd: () => this.row && RandomBoxRwdTip.getMe().open(this.row),
      btnDone: this.openBoxes,
      icon1: () => doors.showPlainItemTip?.(itemOf(this._info.dwBaseId)),
      icon2: () => this.key && doors.showPlainItemTip?.(this.key),
    });
  }

  override renderInfo(): void {
    const { view, _info: box } = this;
    const { bag } = MyLogicData.data;
    const held = bag.getItemCountByBaseId(box.dwBaseId);
    const [row] = TplTable.getTbl(TplType.SUMMON).getTplUnits({ boxID: box.dwBaseId });
    this.row = row ?? null;
    this.key = row ? ItemTool.splitAsItem(row.itemCost) : null;
    this.most = Math.min(row?.maxUse ?? 0, held);
    view.boxItem.dataSource = box;
    view.icon1.resID = iconOf(box);
    view.icon2.resID = iconOf(this.key);
    view.labNumBox.text = held;
    view.labNumKey.text = this.key ? bag.getItemCountByBaseId(this.key.dwBaseId) : '';
    view.sliderVal.max = this.most;
    this.choose(this.most);
  }

  get Num(): number {
    return this.chosen;
  }

  /** A count that is not allowed changes nothing. */
  set Num(value: number) {
    if (value < 0 || value > this.most) return;
    this.chosen = value;
    this.view.sliderVal.value = value;
    this.view.labNum.text = `开启数量:${value}`;
  }

  private choose(count: number): void {
    this.Num = count;
  }

  /** The server looks after the keys. */
  private openBoxes(): void {
    if (!this.row || this.chosen === 0) {
      SendMsgTools.message('请选择使用数量');
      return;
    }
    const request = { choukatype: this.row.type, counttype: this.chosen };
    this.sendRpcNotice(SummonCmd.REQ_SUM, request);
    this.closeMe();
  }
}

function iconOf(item: ItemRecord | null): string {
  return item?.baseInfo ? `${item.baseInfo.icon}.png` : '';
}
