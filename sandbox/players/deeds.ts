import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { type Deed, deeds } from './deedKinds';
import { roleOf } from './roles';

/** What "rich" accounts have done today. */
const busyDay = [
  [deeds.earnings, 12],
  [deeds.quickHunts, 11],
  [deeds.dailyStages, 1],
  [deeds.itemsUsed, 4],
  [deeds.heroLevels, 31],
] as const;

const counts = new PlayerState<Map<number, number>>((player) => {
  const before = player.kind === 'rich' ? busyDay : [];
  return new Map([[deeds.level, roleOf(player).nLevel ?? 1], ...before]);
});

/** Run after every deed, for example to tell the progress of a quest; `times` is how often it was done. */
export const deedListeners: ((player: Player, deed: Deed, times: number) => void)[] = [];

/** How much of it the player has done since the role was made. */
export function doneOf(player: Player, deed: number): number {
  return counts.of(player).get(deed) ?? 0;
}

/** The player has done it once more, or several times. */
export function did(player: Player, deed: Deed, times = 1): void {
  reached(player, deed, doneOf(player, deeds[deed]) + times);
}

/** The player has come as far as this; what lies behind changes nothing. */
export function reached(player: Player, deed: Deed, value: number): void {
  const before = doneOf(player, deeds[deed]);
  if (value <= before) return;
  counts.of(player).set(deeds[deed], value);
  for (const listener of deedListeners) listener(player, deed, value - before);
}
