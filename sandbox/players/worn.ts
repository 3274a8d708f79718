import { readRows } from '#tools/tables/readRows';
import { readValues, type Values } from '../battle/values';
import { ownOf } from '../ownOf';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { rowsOf } from '../tables';
import { type Item, newItemId, returnItem } from './bags';
import { gemRows } from './gems';
import { barracks, type Hero, heroesOf, templates } from './heroes';
import { leaveListeners } from './removeHeroes';
import { battleBonuses, heroBonuses } from './strength';

/** A piece of equipment on a hero. */
interface Worn {
  item: Item;
  hero: number;
}

export const equipment = rowsOf('mydb_item_equip_tbl');
const suits = [...rowsOf('mydb_item_equiptz_tbl').values()];
export const jewels = rowsOf('mydb_yibao_tbl_utf8');

export const jewelSlot = 4;
const boundToCamp = '1';

const allLevels = readRows('mydb_yibaoqianghua_tbl_utf8');

/** The levels that a jewel can have. */
export function jewelLevels(id: number) {
  return allLevels.filter((row) => Number(row.异宝ID) === id);
}

/** What the first heroes wear at the beginning, the whole party of the "rich": weapon to helmet. */
const simple = [101002, 101052];
const splendid = [101015, 101055, 101075, 101085];

/** All worn pieces by their ids. */
export const wardrobes = new PlayerState<Map<number, Worn>>((player) => {
  const pieces = ownOf({ new: [], rich: splendid }, player.kind) ?? simple;
  const worn = heroesOf(player)
    .slice(0, player.kind === 'rich' ? 6 : 2)
    .flatMap(({ cardonlyid }) => pieces.map((id) => [cardonlyid, id] as const));
  return new Map(
    worn.map(([hero, dwBaseID]) => {
      const item = { i64ItemID: newItemId(), dwBaseID, dwCount: 1 };
      return [item.i64ItemID, { item, hero }];
    }),
  );
});

export function slotOf({ dwBaseID }: Item): number {
  return Number(equipment.get(dwBaseID)?.装备部位 ?? -1);
}

export function wornBy(player: Player, hero: number): Item[] {
  const all = [...wardrobes.of(player).values()];
  return all.filter((worn) => worn.hero === hero).map(({ item }) => item);
}

/** Puts a worn piece back into the bag. */
export function takeOff(player: Player, item: Item): void {
  wardrobes.of(player).delete(item.i64ItemID);
  returnItem(player, item);
}

/** The records of all worn pieces, then who wears them. */
export function sendWorn(player: Player): void {
  const worn = [...wardrobes.of(player).values()];
  player.send('3.25', 'pbEquipBagSaveDB', { cardequips: worn.map(({ item }) => item) });
  const theitems = [...barracks.of(player).heroes.keys()].map((cardonlyid) => {
    const itemonlyids = wornBy(player, cardonlyid).map(({ i64ItemID }) => i64ItemID);
    return { cardonlyid, itemonlyids };
  });
  player.send('3.24', 'stEquipItems', { theitems });
}

/** What a hero gains by equipment, its gems and the steps of suits. */
export function gearValues(items: readonly Item[], hero: Hero): Values[] {
  const rows = items.map(({ dwBaseID }) => equipment.get(dwBaseID)!);
  const steps = suits.filter((suit) => {
    const pieces = rows.filter((row) => row.套装ID === suit.套装ID);
    return pieces.length >= Number(suit.套装收集进度);
  });
  return [
    ...items.flatMap((item) => pieceValues(item, hero)),
    ...steps.map((suit) => readValues(suit.套装属性)),
    ...items.map(({ gemstoneID = 0 }) => readValues(gemRows.get(gemstoneID)?.属性 ?? '0')),
  ];
}

/** What a piece gives; a jewel gives more at every level, and half to heroes of another camp. */
function pieceValues({ dwBaseID, gemstoneID: level }: Item, { cardid }: Hero): Values[] {
  const own = readValues(equipment.get(dwBaseID)!.属性);
  const jewel = jewels.get(dwBaseID);
  if (!jewel) return [own];
  const risen = jewelLevels(dwBaseID).find((row) => Number(row.强化等级) === level);
  const values = [own, readValues(risen?.基础属性 ?? '0')];
  const isOfCamp = jewel.异宝类型 !== boundToCamp || jewel.阵营绑定 === templates.get(cardid)!.阵营;
  return isOfCamp ? values : values.map(halve);
}

function halve(values: Values): Values {
  return Object.fromEntries(Object.entries(values).map(([type, value]) => [type, value / 2]));
}

heroBonuses.push((player, hero) => gearValues(wornBy(player, hero.cardonlyid), hero));

/** The levels of a jewel bring more to the hero for whom it was made. */
battleBonuses.push((player, { cardonlyid, cardid }) =>
  wornBy(player, cardonlyid).flatMap(({ dwBaseID, gemstoneID: level = 0 }) => {
    if (jewels.get(dwBaseID)?.英雄绑定 !== templates.get(cardid)!.英雄标识) return [];
    const reached = jewelLevels(dwBaseID).filter((row) => Number(row.强化等级) <= level);
    return reached.map((row) => readValues(row.强化效果));
  }),
);

leaveListeners.push((player, heroes) => {
  const items = heroes.flatMap(({ cardonlyid }) => wornBy(player, cardonlyid));
  for (const item of items) takeOff(player, item);
  if (items.length > 0) sendWorn(player);
});
