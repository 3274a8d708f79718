import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { daojutips12UI } from '#src/gamePlay/ui/daojutips12UI';
import { doors } from '../../doors';
import { ItemTool } from '../item/ItemTool';
import { itemOf } from '../item/itemOf';
import { TipsBase } from './TipsBase';

declare module '#src/gamePlay/proxys/renderImpl/sysImple/doors' {
  interface Doors {
    /** Opens the list of ways to get an item. */
    showWaysToGet(itemId: number): void;
  }
}

/** The ways to get an item. */
export class GetWayTip extends TipsBase<ItemRecord, daojutips12UI> {
  constructor() {
    super(daojutips12UI, 'daojutips12');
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
    const { boxItem, labType, listGetWay } = this.view;
    boxItem.dataSource = this._info;
    labType.text = this._info.baseInfo!.typeName;
    listGetWay.array = ItemTool.getAccessList(this._info);
  }
}

doors.showWaysToGet = (id) => GetWayTip.getMe().openID(id);
