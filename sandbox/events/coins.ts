import type { Player } from '../Player';
import { coinsOf, type Goods } from '../players/rewards';
import { clock } from '../time/Clock';
import { day } from '../time/zone';
import { openRuns } from './calendar';
import { EventRun } from './EventRun';

/** The client's page with the coins; the next one is the shop that takes them. */
export const coinPage = 2;

/** Their number among the currencies. */
export const coin = 20;

const secondsForOne = 360;

/** The part of the event in which coins are found; in the last days they are only spent. */
export function findingOf({ row, begins, ends }: EventRun): EventRun {
  const [spending = 0] = row.entries[0]!.keys;
  return new EventRun(row, begins, Math.max(begins, ends - spending * day));
}

/** The coins that the party finds in so many seconds of the adventure. */
export function coinsFound(player: Player, seconds: number): Goods {
  const finds = openRuns(player, { kind: coinPage }).map(findingOf);
  const count = Math.floor(seconds / secondsForOne);
  return count > 0 && finds.some(({ ends }) => clock.now < ends) ? coinsOf(`${coin}_${count}`) : '';
}
