import { BRYRender } from '#src/game/bry/render/BRYRender';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { ItemCmd } from './ItemCmd';

/** Takes an item out of the bag that the server has put elsewhere, and tells the item screens. */
export function dropFromBag(id: netData.Id): void {
  const { bag } = MyLogicData.data;
  const item = bag.items.get(id);
  if (!item) return;
  bag.sv('usedGrid', bag.usedGrid! - 1);
  bag.delRef(item);
  bag.items.delete(id);
  const change = { type: ItemCmd.SUB_DELETE, tplID: item.dwBaseId, opItem: item };
  BRYRender._this.logicCommandHandler(ItemCmd.UPDATE_BAG_ITEM, change);
}
