import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { renderCommand } from '#src/gamePlay/proxys/logicImpl/commands';
import { BagVK } from '#src/gamePlay/proxys/logicImpl/materias/BagVK';
import { ItemCmd } from './ItemCmd';

/** Takes an item out of the bag that the server has put elsewhere, and tells the item screens. */
export function dropFromBag(id: netData.Id): void {
  const { bag } = MyLogicData.data;
  const item = bag.items.get(id);
  if (!item) return;
  bag.sv(BagVK.USED_GRID, bag.usedGrid! - 1);
  bag.delRef(item);
  bag.items.delete(id);
  const change = { type: ItemCmd.SUB_DELETE, tplID: item.dwBaseId, opItem: item };
  renderCommand(ItemCmd.UPDATE_BAG_ITEM, change);
}
