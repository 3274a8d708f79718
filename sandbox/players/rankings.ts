import type { Player } from '../Player';
import { bestOf, camps, firstCamp } from './bestHeroes';
import { topFloorOf } from './climbs';
import { hunts } from './hunts';
import { powerOf } from './people';
import { level, wealthOf } from './wealth';

/** What the places of each ranking go by, by its kind; 0 for whoever has no place. */
export const rankings = new Map<number, (player: Player) => number>([
  [1, (player) => powerOf(player)],
  [2, (player) => wealthOf(player, level)],
  [6, (player) => hunts.of(player).finished],
  [999, topFloorOf],
]);

for (let kind = firstCamp; kind < firstCamp + camps; kind++) {
  rankings.set(kind, (player) => bestOf(player, kind)?.power ?? 0);
}
