import { tierOf } from '../battle/fighters';
import { readValues } from '../battle/values';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { rowsOf } from '../tables';
import { barracks, type Hero, heroesOf, sendHero, templates } from './heroes';
import { leaveListeners } from './removeHeroes';
import { ownerBonuses } from './strength';

/** A hero in a slot, with the level and the tier that it gets back. */
interface Placed {
  hero: number;
  lev: number;
  tier: number;
}

interface Crystal {
  /** Its own level since the breakthrough; 0 before, when it has that of its heroes. */
  level: number;
  slots: number;
  /** By the numbers of their slots, which begin with 1. */
  placed: Map<number, Placed>;
  /** Seconds until which empty slots rest. */
  rests: Map<number, number>;
  bonus: number;
  /** Most stars that its heroes have ever had together. */
  stars: number;
  /** Pills that are being made: how many, and since when. */
  pills: { count: number; begin: number } | null;
}

const owners = 6;

export const crystals = new PlayerState<Crystal>((player) => ({
  level: 0,
  slots: player.kind === 'rich' ? 5 : 2,
  placed: new Map(),
  rests: new Map(),
  bonus: player.kind === 'rich' ? 3 : 0,
  stars: starsOf(strongest(heroesOf(player))),
  pills: null,
}));

export const bonuses = rowsOf('mydb_yingxiongtisheng_tbl');
const rates = [...rowsOf('mydb_xingshujiacheng_tbl')];

const starOf = ({ cardid }: Hero) => Number(templates.get(cardid)!.星级);
const starsOf = (heroes: Hero[]) => heroes.reduce((sum, hero) => sum + starOf(hero), 0);

/** Six of the highest levels. */
function strongest(heroes: Hero[]): Hero[] {
  return heroes.sort((a, b) => b.lev - a.lev || starOf(b) - starOf(a)).slice(0, owners);
}

export function isInCrystal(player: Player, onlyid: number): boolean {
  return [...crystals.of(player).placed.values()].some(({ hero }) => hero === onlyid);
}

/** The six heroes of the highest levels: the crystal lives on them. */
export function crystalHeroes(player: Player): Hero[] {
  const free = heroesOf(player).filter(({ cardonlyid }) => !isInCrystal(player, cardonlyid));
  return strongest(free);
}

export function crystalLevel(player: Player): number {
  const { level } = crystals.of(player);
  const heroes = crystalHeroes(player);
  return level || (heroes.length < owners ? 1 : heroes.at(-1)!.lev);
}

/** The most stars may be more now. */
export function countStars(player: Player): number {
  const state = crystals.of(player);
  state.stars = Math.max(state.stars, starsOf(crystalHeroes(player)));
  return state.stars;
}

/** Heroes in slots have the level of the crystal, unless their own was higher. */
export function followCrystal(player: Player): void {
  const level = crystalLevel(player);
  for (const { hero: id, lev, tier } of crystals.of(player).placed.values()) {
    const hero = barracks.of(player).heroes.get(id)!;
    raise(player, hero, Math.max(lev, level), tier);
  }
}

/** Gives a hero that level, with the tier that belongs to it unless its own is higher. */
export function raise(player: Player, hero: Hero, level: number, tier: number): void {
  const insqua = Math.max(tier, tierOf(level));
  if (hero.lev === level && hero.insqua === insqua) return;
  Object.assign(hero, { lev: level, insqua });
  sendHero(player, hero);
}

leaveListeners.push((player, heroes) => {
  const { placed } = crystals.of(player);
  const leaving = heroes.map(({ cardonlyid }) => cardonlyid);
  for (const [slot, { hero }] of placed) if (leaving.includes(hero)) placed.delete(slot);
});

ownerBonuses.push((player) => {
  const { bonus, stars } = crystals.of(player);
  if (bonus === 0) return [];
  const rate = Number(rates.findLast(([needed]) => needed <= stars)?.[1].加成比例 ?? 0);
  const own = readValues(bonuses.get(bonus)!.属性);
  const added = Object.entries(own).map(([type, value = 0]) => {
    return [type, value + Math.floor((value * rate) / 10_000)];
  });
  return [Object.fromEntries(added)];
});
