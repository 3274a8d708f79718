import { attrKinds } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/attr/attrKinds';
import { heroValues, type Values } from '../battle/fighters';
import type { Player } from '../Player';
import type { Hero } from './heroes';

/** Percentages, in 1/10000, and the attributes that they raise. */
const raises = [
  [4, 2],
  [5, 3],
  [6, 1],
  [7, 8],
] as const;

/** What a hero is able to with all that its owner has given it. */
export function valuesOf(_player: Player, { cardid, lev, insqua }: Hero): Values {
  const values = heroValues(cardid, lev, insqua);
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
  return Math.round(
    Object.entries(valuesOf(player, hero)).reduce((sum, entry) => sum + weigh(entry), 0),
  );
}
