import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { roleOf } from './roles';

/** What quests and goals count, by the numbers in the first extra column of their rows. */
export const deeds = {
  partners: 1,
  stages: 2,
  level: 3,
  summons: 4,
  heroLevel: 5,
  friends: 6,
  arenaFights: 7,
  towerFloor: 8,
  dailyStages: 9,
  clans: 10,
  logins: 11,
  earnings: 12,
  quickHunts: 13,
  bossFights: 14,
  itemsUsed: 15,
  itemsSold: 16,
  heroLevels: 17,
};

export type Deed = keyof typeof deeds;

/** What "rich" accounts have done today. */
const busyDay = [
  [deeds.earnings, 12],
  [deeds.quickHunts, 11],
  [deeds.bossFights, 1],
  [deeds.itemsUsed, 4],
  [deeds.heroLevels, 31],
] as const;

const counts = new PlayerState<Map<number, number>>((player) => {
  const before = player.kind === 'rich' ? busyDay : [];
  return new Map([[deeds.level, roleOf(player).nLevel ?? 1], ...before]);
});

/** Run after every deed, for example to tell the progress of a quest. */
export const deedListeners: ((player: Player, deed: Deed) => void)[] = [];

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
  if (value <= doneOf(player, deeds[deed])) return;
  counts.of(player).set(deeds[deed], value);
  for (const listener of deedListeners) listener(player, deed);
}
