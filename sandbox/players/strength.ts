import { attrKinds } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/attr/attrKinds';
import { heroValues, readValues, type Values } from '../battle/fighters';
import type { Player } from '../Player';
import type { Hero } from './heroes';
import { doneTasks } from './stars';

/** What heroes gain by what their owner has: a feature enters what it adds to one of them. */
export const heroBonuses: ((player: Player, hero: Hero) => readonly Values[])[] = [];

/** Percentages, in 1/10000, and the attributes that they raise. */
const raises = [
  [4, 2],
  [5, 3],
  [6, 1],
  [7, 8],
] as const;

/** What a hero is able to with all that its owner has given it. */
export function valuesOf(player: Player, hero: Hero): Values {
  const { cardid, lev, insqua } = hero;
  const own = heroValues(
    cardid,
    lev,
    insqua,
    sumOf(doneTasks(hero).map((row) => readValues(row.任务属性!))),
  );
  const values = sumOf([own, ...heroBonuses.flatMap((bonus) => bonus(player, hero))]);
  for (const [percentage, raised] of raises) {
    const share = (values[percentage] ?? 0) / 10_000;
    if (share) values[raised] = (values[raised] ?? 0) * (1 + share);
    delete values[percentage];
  }
  return values;
}

/** Combat power: as the client computes it. */
export function powerOf(player: Player, hero: Hero): number {
  const weigh = ([type, value]: [string, number]) => value * (attrKinds[Number(type)]?.weight ?? 0);
  const entries = Object.entries(valuesOf(player, hero));
  return Math.round(entries.reduce((sum, entry) => sum + weigh(entry), 0));
}

function sumOf(all: readonly Values[]): Values {
  const sum: Values = {};
  for (const [type, value] of all.flatMap((values) => Object.entries(values))) {
    sum[Number(type)] = (sum[Number(type)] ?? 0) + value;
  }
  return sum;
}
