import type { ICmdCustomizer } from '#src/game/bry/netconnection/business/ICmdCustomizer';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { ItemRecord } from '../materias/ItemRecord';

/** Makes the client's record of an owned item. */
export class ItemCus implements ICmdCustomizer {
  customizeBody(item: netData.stItem): ItemRecord {
    const { i64ItemID, dwBaseID, btLocation, btTableID, btIndex, dwCount, gemstoneID } = item;
    const gems = TplTable.getTbl(TplType.GEM_ATTR);
    return {
      i64Id: i64ItemID,
      dwBaseId: dwBaseID,
      Location: { btLocation, btTableID, btIndex },
      dwCount,
      gemTpl: gemstoneID ? gems.getTplInfo(gemstoneID) : null,
      param1: gemstoneID,
      endtime: item.endtime,
      btBinding: item.btbinding,
    };
  }
}
