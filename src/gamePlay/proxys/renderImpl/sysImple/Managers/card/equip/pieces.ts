import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { expired } from '#src/gamePlay/proxys/logicImpl/materias/itemState';
import { EquipType } from '../../item/EquipType';
import { ItemType } from '../../item/ItemType';
import { jewelOf } from '../../jewel/shared/jewelAttrs';

/** What a piece is worth with the gem in it. */
export const scoreOf = (item: ItemRecord | null | undefined): number =>
  (item?.equipInfo?.cp ?? 0) + (item?.gemTpl?.score ?? 0);

/** What the bag has for a slot and can still be worn, the best first; jewels as a hero wants them. */
export function piecesFor(slot: number, camp = -1): ItemRecord[] {
  const pieces = MyLogicData.data.bag.getItemsByType(ItemType.EQUIP) ?? [];
  const fitting = pieces.filter((item) => item.equipInfo?.index === slot && !expired(item));
  if (slot !== EquipType.JEWEL) return fitting.sort((a, b) => scoreOf(b) - scoreOf(a));
  const rank = (item: ItemRecord) => {
    const { type = 0, camp: bound } = jewelOf(item) ?? {};
    return 2 * type + Number(type === 1 && bound === camp);
  };
  return fitting.sort((a, b) => rank(b) - rank(a) || (b.param1 ?? 0) - (a.param1 ?? 0));
}

/** The best piece for a slot, if it is better than what is worn; a worn jewel stays. */
export function betterPiece(slot: number, worn: ItemRecord | null): ItemRecord | null {
  const [best] = piecesFor(slot);
  if (!best || (worn && slot === EquipType.JEWEL)) return null;
  return slot === EquipType.JEWEL || scoreOf(best) > scoreOf(worn) ? best : null;
}
