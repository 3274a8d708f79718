import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { daojutips12UI } from '#src/gamePlay/ui/tips/daojutips12UI';
import { ItemTool } from '../item/ItemTool';
import { itemOf } from '../item/itemOf';
import { TipsBase } from './TipsBase';

/** Height of a way with the room below it, and how much of the list shows without scrolling. */
const rowHeight = 82;
const mostRows = 3.3;

/** The ways to get an item. */
export class GetWayTip extends TipsBase<ItemRecord, daojutips12UI> {
  constructor() {
    super(daojutips12UI);
  }

  /** The text floats instead when there is no way. */
  openID(id: number, tip = ''): void {
    const item = itemOf(id);
    if (!item.baseInfo) return;
    if (tip && ItemTool.getAccessList(item).length === 0) SendMsgTools.message(tip);
    else this.open(item);
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override renderInfo(): void {
    const { boxItem, boxGetWay, labNone, labType, listGetWay } = this.view;
    const ways = ItemTool.getAccessList(this._info);
    boxItem.dataSource = this._info;
    labType.text = this._info.baseInfo!.typeName;
    listGetWay.array = ways.map((way) => ({ ...way, item: this._info.dwBaseId }));
    listGetWay.height = rowHeight * Math.min(ways.length, mostRows);
    labNone.visible = ways.length === 0;
    boxGetWay.height = listGetWay.y + Math.max(listGetWay.height, rowHeight / 2);
  }
}
