import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { daily, monthly } from '../time/periods';

const counts = new PlayerState(() => ({ day: -1, all: 0, month: -1, ofMonth: 0 }));

/** The days on which the player was in the game, also the present one if he is: all, and those of this month. */
export function loginDays(player: Player): { all: number; ofMonth: number } {
  const count = counts.of(player);
  if (count.month !== monthly.number) Object.assign(count, { month: monthly.number, ofMonth: 0 });
  if (count.day !== daily.number && player.isPresent) {
    count.day = daily.number;
    count.all++;
    count.ofMonth++;
  }
  return count;
}
