import { tierOf } from '../battle/fighters';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import type { Draft } from '../protocol/Draft';
import { refuse } from '../Refusal';
import { rowsOf } from '../tables';
import { did, reached } from './deeds';
import { goodsKinds } from './goodsKinds';
import { roleOf } from './roles';

/** The record of one of a player's heroes. */
export type Hero = Draft<netData.stSingleCardInfo> &
  Pick<netData.stSingleCardInfo, 'cardid' | 'lev' | 'insqua' | 'cardonlyid' | 'task'>;

interface Barracks {
  heroes: Map<number, Hero>;
  locked: Set<number>;
  /** Template ids of all heroes that the player has ever had. */
  met: Set<number>;
  /** Places for heroes, and purchases of places. */
  places: number;
  purchases: number;
}

export const templates = rowsOf('mydb_cardobj_tbl');
export const levels = rowsOf('mydb_yingxiongshengji_tbl');

/** Whoever has it has brought the best heroes as far as they can come. */
const highestRole = Math.max(...rowsOf('mydb_exp_tbl').keys());

const firstOnlyId = 1001;

/** All camps and jobs, two versions of one hero, and one with more than five stars. */
const ten = [
  110104, 120205, 120304, 110403, 140205, 110105, 130306, 150104, 160403, 140304,
] as const;
const beginners = [130103, 110203, 110403];

const strongest = [120216, 110306, 160206, 140206, 150306, 130306];

/** Given for the stars of others. */
const spare = [110104, 110104, 110203, 110203, 120104, 120205, 120205, 130103, 140104, 150403];

/** The strongest, then everybody else up to six stars, and some twice. */
function everybody(): number[] {
  const others = [...templates].filter(
    ([id, row]) => Number(row.星级) <= 6 && !strongest.includes(id),
  );
  return [...strongest, ...others.map(([id]) => id), ...spare];
}

function firstHeroes({ kind }: Player): readonly number[] {
  if (kind === 'new') return beginners;
  return kind === 'rich' ? everybody() : ten;
}

/** Run for the first heroes of a player: a feature gives them what they have from the beginning. */
export const firstHeroListeners: ((player: Player, heroes: readonly Hero[]) => void)[] = [];

export const barracks = new PlayerState<Barracks>((player) => {
  const ids = firstHeroes(player);
  const grown = roleOf(player).nLevel ?? 1;
  const heroes = ids.map((id, index) =>
    newHero(id, firstOnlyId + index, levelAtFirst(id, grown, index)),
  );
  return {
    ...barracksOf(player, heroes),
    locked: new Set(ids.length > beginners.length ? [firstOnlyId] : []),
    places: player.kind === 'rich' ? 150 : 60,
  };
});

export function barracksOf(player: Player, heroes: readonly Hero[]): Barracks {
  for (const listener of firstHeroListeners) listener(player, heroes);
  return {
    heroes: new Map(heroes.map((hero) => [hero.cardonlyid, hero])),
    locked: new Set(),
    met: new Set(heroes.map(({ cardid }) => cardid)),
    places: 60,
    purchases: 0,
  };
}

/** Those who fight have the level of the role, the others are behind; stars set a limit. */
function levelAtFirst(id: number, grown: number, index: number): number {
  const limit = highestLevelOf(Number(templates.get(id)!.星级));
  if (grown >= highestRole && index < strongest.length) return limit;
  const highest = Math.min(grown, limit);
  return index < strongest.length ? highest : Math.max(1, highest - ((7 * index) % 30));
}

/** The level that heroes of so many stars can reach. */
export function highestLevelOf(star: number): number {
  const open = [...levels].filter(([, row]) => Number(row.升级所需星级) <= star);
  return Math.max(...open.map(([level]) => level));
}

export function newHero(cardid: number, cardonlyid: number, lev = 1, insqua = tierOf(lev)): Hero {
  return { cardid, cardonlyid, lev, insqua, task: 0 };
}

export function heroesOf(player: Player): Hero[] {
  return [...barracks.of(player).heroes.values()];
}

/** One of the player's heroes; a request for any other is refused. */
export function heroOf(player: Player, onlyid: number, refusal: number): Hero {
  return barracks.of(player).heroes.get(onlyid) ?? refuse(refusal);
}

/** Run when a hero is new, or is not what he was. */
export const heroListeners: ((player: Player) => void)[] = [];

/** Tells the client of a new hero, or of what has changed in one. */
export function sendHero(player: Player, cardinfo: Hero): void {
  barracks.of(player).met.add(cardinfo.cardid);
  player.send('3.46', 'stCardUpdate', { cardinfo });
  for (const listener of heroListeners) listener(player);
}

export function addHeroes(player: Player, id: number, count: number): void {
  for (let left = count; left > 0; left--) addHero(player, newHero(id, 0));
}

/** He gets an id of his own. */
export function addHero(player: Player, newcomer: Hero): void {
  const { heroes } = barracks.of(player);
  const hero = { ...newcomer, cardonlyid: Math.max(firstOnlyId - 1, ...heroes.keys()) + 1 };
  heroes.set(hero.cardonlyid, hero);
  sendHero(player, hero);
  did(player, 'partners', 1);
}

goodsKinds.push({
  includes: (item) => templates.has(item),
  // Which ones are given away is for the player to say.
  countOf: () => 0,
  change: (player, id, count) => addHeroes(player, id, count),
});

export function setLevel(player: Player, hero: Hero, level: number): void {
  hero.lev = level;
  reached(player, 'heroLevel', level);
  sendHero(player, hero);
}
