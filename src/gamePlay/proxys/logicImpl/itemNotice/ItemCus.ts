/*
 * Turns an item as the server sends it into the record that the client works with. Ids, count and
 * expiry time are copied, and the three fields of the position are nested under Location. Only the
 * gem is looked up: gemIn reads the item's own table row first to decide whether gemstoneID may be
 * taken as a gem id.
 */
import type { ICmdCustomizer } from '#src/game/bry/netconnection/business/ICmdCustomizer';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { GemAttrInfo } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/gem/GemAttrTpl';
import { ItemType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/item/ItemType';
import type { ItemRecord } from '../materias/ItemRecord';

/** Makes the client's record of an owned item. */
export class ItemCus implements ICmdCustomizer {
  customizeBody(item: netData.stItem): ItemRecord {
    const { i64ItemID, dwBaseID, btLocation, btTableID, btIndex, dwCount, gemstoneID } = item;
    // param1 keeps the raw number, so the level of a jewel stays readable although its gemTpl is
    // null.
    return {
      i64Id: i64ItemID,
      dwBaseId: dwBaseID,
      Location: { btLocation, btTableID, btIndex },
      dwCount,
      gemTpl: gemstoneID ? gemIn(dwBaseID, gemstoneID) : null,
      param1: gemstoneID,
      endtime: item.endtime,
    };
  }
}

/** A jewel has its level where other equipment has its gem. */
function gemIn(item: number, gem: number): GemAttrInfo | null {
  const row = TplTable.getTbl(TplType.ITEM).getTplInfo(item);
  // Without this test the level of a jewel would be looked up as a gem id. An item that the table
  // lacks passes it and is treated like other equipment.
  if (row?.subType === ItemType.SUB_JEWEL) return null;
  return TplTable.getTbl(TplType.GEM_ATTR).getTplInfo(gem);
}
