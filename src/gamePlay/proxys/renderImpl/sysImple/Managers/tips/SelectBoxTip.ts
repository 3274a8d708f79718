import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { ItemNotice } from '#src/gamePlay/proxys/logicImpl/itemNotice/ItemNotice';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { boxtips2UI } from '#src/gamePlay/ui/tips/boxtips2UI';
import { ItemTool } from '../item/ItemTool';
import { TipsBase } from './TipsBase';

/** One thing that can be taken out of a box, and how often the player wants it. */
export interface BoxOption {
  item: ItemRecord;
  count: number;
  tip: SelectBoxTip;
}

/** So many different things can be taken at once. */
const MAX_SELECT = 10;

/** Shares the boxes of a stack out among the things that are in them. */
export class SelectBoxTip extends TipsBase<ItemRecord, boxtips2UI> {
  private options: BoxOption[] = [];

  constructor() {
    super(boxtips2UI);
  }

  override initManager(): void {
    this.hear(ItemNotice.REQ_GET_SELECT_BOX, ({ code }) =>
      SendMsgTools.msgByOper(ItemNotice.REQ_GET_SELECT_BOX, code),
    );
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({ btnDone: this.take });
  }

  override renderInfo(): void {
    const row = TplTable.getTbl(TplType.SELECT_BOX).getTplInfo(this._info.dwBaseId);
    const items = ItemTool.splitAsItems(row?.items ?? '');
    this.options = items.map((item) => ({ item, count: 0, tip: this }));
    this.view.listItems.array = this.options;
    this.showLeft();
  }

  /** Boxes that are still to be shared out. */
  get Max(): number {
    return (this._info.dwCount ?? 0) - this.Used;
  }

  get Used(): number {
    return this.options.reduce((sum, { count }) => sum + count, 0);
  }

  /** Changes how often an option is wanted, by 1 or by -1. */
  change(option: BoxOption, by: number): void {
    const chosen = this.options.filter(({ count }) => count > 0);
    if (chosen.length >= MAX_SELECT && !chosen.includes(option)) {
      SendMsgTools.message(`最多选择${MAX_SELECT}种奖励`);
      return;
    }
    if (option.count + by < 0 || by > this.Max) return;
    option.count += by;
    this.view.listItems.refresh();
    this.showLeft();
  }

  private showLeft(): void {
    this.view.labLeft.text = `剩余数量:${this.Max}`;
  }

  private take(): void {
    const items = this.options
      .map(({ count: itemcount }, itemid) => ({ itemid, itemcount }))
      .filter(({ itemcount }) => itemcount > 0);
    if (items.length === 0) {
      SendMsgTools.message('请先选择奖励');
      return;
    }
    const request = { dwBaseID: this._info.dwBaseId, items, code: 0 };
    this.sendRpcNotice(ItemNotice.REQ_GET_SELECT_BOX, request);
    this.closeMe();
  }
}
