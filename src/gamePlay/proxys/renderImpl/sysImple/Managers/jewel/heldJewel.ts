import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { SysRef } from '../../SysRef';
import { CardTool } from '../card/cardBase/CardTool';
import { EquipType } from '../item/EquipType';

/** The present record of a jewel in the bag or on a hero: messages bring new ones. */
export function heldJewel(jewel: ItemRecord): ItemRecord {
  const id = jewel.i64Id ?? 0;
  const wearer = SysRef.cardEquipManager.getOnlyidByEquipId(id);
  const worn = CardTool.getEquip(wearer, EquipType.JEWEL);
  return worn ?? MyLogicData.data.bag.items.get(id) ?? jewel;
}
