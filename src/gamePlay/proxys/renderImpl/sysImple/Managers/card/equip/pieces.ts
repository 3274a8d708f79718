import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { expired } from '#src/gamePlay/proxys/logicImpl/materias/itemState';
import { AttrType } from '../../attr/AttrType';
import { EquipType } from '../../item/EquipType';
import { ItemType } from '../../item/ItemType';
import { jewelOf } from '../../jewel/shared/jewelAttrs';
import type { Card } from '../cardBase/Card';
import { CardTool } from '../cardBase/CardTool';
import { equipBonus } from './equipBonus';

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

/** All but that of the jewel. */
export const gearSlots = [0, 1, 2, 3];

/**
 * The best pieces of the bag, as far as they make the hero stronger: what a suit gives may be worth more
 * than a better piece.
 */
export function betterGear(hero: Card): ItemRecord[] {
  if (!hero.OnlyID) return [];
  const best = gearSlots.flatMap((slot) => piecesFor(slot).slice(0, 1));
  const choices = best.reduce<ItemRecord[][]>(
    (known, piece) => known.flatMap((pieces) => [pieces, [...pieces, piece]]),
    [[]],
  );
  const powers = choices.map(powersOf(hero));
  return choices[powers.indexOf(Math.max(...powers))]!;
}

/** Tells how strong the hero would be with some pieces in the place of those that it wears. */
function powersOf(hero: Card): (pieces: readonly ItemRecord[]) => number {
  const worn = gearSlots.flatMap((slot) => CardTool.getEquip(hero.OnlyID, slot) ?? []);
  const useful = worn.filter((piece) => !expired(piece));
  const bare = CardTool.getInsAttrByID(hero.OnlyID);
  AttrType.addAttrs(bare, AttrType.scaleAttrs(equipBonus(useful, hero.Camp), -1));
  return (pieces) => {
    const isKept = (one: ItemRecord) => !pieces.some((piece) => slotOf(piece) === slotOf(one));
    const attrs = bare.map((attr) => ({ ...attr }));
    AttrType.addAttrs(attrs, equipBonus([...useful.filter(isKept), ...pieces], hero.Camp));
    return AttrType.getCPByAttrs(AttrType.getCurrAttr(attrs));
  };
}

const slotOf = (item: ItemRecord) => item.equipInfo?.index;
