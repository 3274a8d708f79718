import { readRows } from '#tools/tables/readRows';
import { readValues } from '../battle/values';
import { ownOf } from '../ownOf';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { constantOf, rowsOf } from '../tables';
import { goodsKinds } from './goodsKinds';
import { firstHeroListeners, type Hero, templates } from './heroes';
import { Resident } from './Resident';
import { leaveListeners } from './removeHeroes';
import { roleOf } from './roles';
import { heroBonuses } from './strength';

export type Fate = netData.stItemForFate;
type Row = gameTables.mydb_yunshi_tbl;

interface Fates {
  /** What no hero wears, by unique ids. */
  bag: Map<number, Fate>;
  lastId: number;
}

const fateRoom = constantOf(80);

/** The star that opens each of a hero's cells. */
export const fateCells = [...rowsOf('mydb_opengrids_tbl').values()]
  .filter((row) => row.类型 === '0')
  .map((row) => Number(row.需要星级));

const rows = new Map(readRows('mydb_yunshi_tbl').map((row) => [`${row.运势id} ${row.等级}`, row]));
const items = rowsOf('mydb_item_base_tbl_utf8');

/** All fortunes of a quality that can be worn, one of each type. */
const kinds = [...rows.values()].filter((row) => row.等级 === '1');
const wearable = (quality: number) =>
  kinds.filter((row) => row.是否经验道具 === '0' && qualityOf(Number(row.运势id)) === quality);

const few = [600001, 600001, 600002, 600101, 600201, 600302, 600402, 600503];
const many = kinds.flatMap((row) => [Number(row.运势id), Number(row.运势id)]);

export const fates = new PlayerState<Fates>(({ kind }) => {
  const state: Fates = { bag: new Map(), lastId: 0 };
  const first = ownOf({ new: [], rich: many }, kind) ?? few;
  for (const id of first) put(state, makeFate(state, id));
  return state;
});

/** The row of a fortune at a level; none above the highest one. */
export function fateRow(baseId: number, level: number): Row | undefined {
  return rows.get(`${baseId} ${level}`);
}

export function qualityOf(baseId: number): number {
  return Number(items.get(baseId)!.道具品质);
}

export function fatesOn(hero: Hero): Fate[] {
  return (hero.fates ?? []) as Fate[];
}

export function sendFates(player: Player): void {
  player.send('3.68', 'stSyncFatePackage', { infos: [...fates.of(player).bag.values()] });
}

export function addFates(player: Player, baseId: number, count: number): void {
  const state = fates.of(player);
  for (let left = count; left > 0; left--) put(state, makeFate(state, baseId));
  sendFates(player);
}

/** How many more the bag takes; none too when it holds more already. */
export function fateRoomOf(player: Player): number {
  return Math.max(0, fateRoom - fates.of(player).bag.size);
}

/** Puts back what somebody wore; the client is told by whoever does it. */
export function returnFates(player: Player, worn: readonly Fate[]): void {
  for (const fate of worn) put(fates.of(player), { ...fate, cellIndex: 0 });
}

function put({ bag }: Fates, fate: Fate): void {
  bag.set(fate.onlyId, fate);
}

function makeFate(state: Fates, baseId: number, level = 1, cellIndex = 0): Fate {
  const expVal = Number(fateRow(baseId, level)!.升级经验);
  return { baseId, level, expVal, onlyId: ++state.lastId, cellIndex };
}

heroBonuses.push((_player, hero) =>
  fatesOn(hero).map(({ baseId, level }) => readValues(fateRow(baseId, level)!.属性)),
);

// Residents have got as far with fortunes as with all else, other players begin with two of them.
firstHeroListeners.push((player, heroes) => {
  if (player.kind === 'new') return;
  const grown = player instanceof Resident ? (roleOf(player).nLevel ?? 1) : 20;
  const lucky = player instanceof Resident ? heroes : heroes.slice(0, 1);
  for (const hero of lucky) dress(player, hero, grown);
});

/** From level 20 on there are fortunes, and every 20 levels bring better ones. */
function dress(player: Player, hero: Hero, grown: number): void {
  const quality = Math.floor(grown / 20) - 1;
  if (quality < 0) return;
  const stars = Number(templates.get(hero.cardid)!.星级);
  const open = fateCells.filter((needed) => needed <= stars).slice(0, quality + 2);
  const state = fates.of(player);
  hero.fates = open.map((_, cell) => {
    const row = wearable(quality)[cell]!;
    return makeFate(state, Number(row.运势id), 1 + quality, cell);
  });
}

leaveListeners.push((player, heroes) => {
  const worn = heroes.flatMap(fatesOn);
  if (worn.length === 0) return;
  returnFates(player, worn);
  sendFates(player);
});

goodsKinds.push({
  includes: (item) => fateRow(item, 1) !== undefined,
  // Each has a level of its own: the player chooses those that are given away.
  countOf: () => 0,
  change: addFates,
});
