import { attrKinds } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/attr/attrKinds';
import type { KnownSkill } from '../battle/Fighter';
import { heroValues } from '../battle/fighters';
import { readValues, sumOf, totalOf, type Values } from '../battle/values';
import type { Player } from '../Player';
import type { Hero } from './heroes';
import { doneTasks } from './stars';

/** What heroes gain by what they wear: a feature enters what it adds to one of them. */
export const heroBonuses: ((player: Player, hero: Hero) => readonly Values[])[] = [];

/** What they gain by all else that their owner has. */
export const ownerBonuses: typeof heroBonuses = [];

/** What they gain only in battles: nobody's power shows it. */
export const battleBonuses: typeof heroBonuses = [];

/** The same for skills that they have in battles beside their own. */
export const skillBonuses: ((player: Player, hero: Hero) => readonly KnownSkill[])[] = [];

/** Heroes for whom it does not matter whose they are, such as those for hire, with all that they are able to. */
export const independent = new WeakMap<Hero, readonly Values[]>();

/** All that makes a hero what it is, each part by itself. */
export function partsOf(player: Player, hero: Hero): readonly Values[] {
  const known = independent.get(hero);
  if (known) return known;
  const { cardid, lev, insqua } = hero;
  const factors = sumOf(doneTasks(hero).map((row) => readValues(row.任务属性)));
  const own = heroValues(cardid, lev, insqua, factors);
  return [own, ...heroBonuses.flatMap((bonus) => bonus(player, hero)), ...ownerParts(player, hero)];
}

/** What no record of the hero itself tells. */
export function ownerParts(player: Player, hero: Hero): Values[] {
  return ownerBonuses.flatMap((bonus) => bonus(player, hero));
}

/** The same in battles. */
export function battlePartsOf(player: Player, hero: Hero): readonly Values[] {
  const parts = partsOf(player, hero);
  if (independent.has(hero)) return parts;
  return [...parts, ...battleBonuses.flatMap((bonus) => bonus(player, hero))];
}

/** The skills that it has beside its own. */
export function learntSkills(player: Player, hero: Hero): readonly KnownSkill[] {
  return independent.has(hero) ? [] : skillBonuses.flatMap((bonus) => bonus(player, hero));
}

/** Combat power: as the client computes it. */
export function powerOf(player: Player, hero: Hero): number {
  const weigh = ([type, value]: [string, number]) => value * (attrKinds[Number(type)]?.weight ?? 0);
  const entries = Object.entries(totalOf(partsOf(player, hero)));
  return Math.round(entries.reduce((sum, entry) => sum + weigh(entry), 0));
}
