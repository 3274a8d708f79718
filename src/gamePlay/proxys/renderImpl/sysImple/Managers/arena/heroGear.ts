import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { Logger } from '#src/vemo/tools/log/Logger';
import type { WornItem } from '../card/equip/CardEquipManager';
import { EquipType } from '../item/EquipType';
import { itemOf } from '../item/itemOf';
import { complete, type Rune, randomData } from '../Rune/shared/Rune';
import type { ShownHero } from './ShownHero';

/** What a hero has in one of the places for equipment, runes and the jewel. */
export interface Gear {
  /** A slot of `EquipType`. */
  index: number;
  item: ItemRecord | null;
  /** The template of the hero, of whose camp a jewel may want to be. */
  cardid?: number;
}

const { WEP, ARMOR, HELM, BOOTS, RUNE, RUNE2, JEWEL } = EquipType;

/** The places in the order in which they are shown. */
const places = [WEP, ARMOR, HELM, BOOTS, RUNE, RUNE2, JEWEL];

/** All places of a hero; where there are two things for one, the first counts. */
export function gearOf({ onlyId, display, tpl }: ShownHero): Gear[] {
  const [equips, runes] = onlyId
    ? [(display?.equips ?? []) as WornItem[], runesOf(display?.amulets ?? [])]
    : [equipsOf(tpl), tplRunes(tpl)];
  const items = new Map<number, ItemRecord>();
  for (const item of equips) {
    const slot = item.equipInfo?.index;
    if (slot === undefined) continue;
    if (!items.has(slot)) items.set(slot, item);
    else Logger.getMe().error(`部位重复啦!id->${item.dwBaseId}`, 'gearOf');
  }
  for (const { pos, data } of runes) if (!items.has(RUNE + pos)) items.set(RUNE + pos, data);
  const cardid = display?.cardid;
  return places.map((index) => ({ index, item: items.get(index) ?? null, cardid }));
}

function runesOf(amulets: readonly netData.pbAmulet[]): Rune[] {
  return amulets.map((amulet) => complete(amulet, true)).filter((rune) => rune !== null);
}

function equipsOf({ equip }: ShownHero['tpl']): ItemRecord[] {
  return splitIds(equip).map(([id = 0]) => itemOf(id));
}

/** Runes of monsters have what chance gives them. */
function tplRunes({ rune }: ShownHero['tpl']): Rune[] {
  const runes = runesOf(
    splitIds(rune).map(([baseid = 0, pos = 0]) => ({ onlyid: 0, baseid, pos, dattrs: [] })),
  );
  for (const one of runes) randomData(one);
  return runes;
}

/** Ids with what belongs to them; "0" stands for none. */
export function splitIds(cell: string | undefined): number[][] {
  return StrTools.splitAsInts(cell).filter(([id]) => id);
}
