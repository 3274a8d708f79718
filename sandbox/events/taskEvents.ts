import type { Player } from '../Player';
import type { Deed } from '../players/deedKinds';
import { constantOf } from '../tables';
import { openRuns } from './calendar';

/** An event whose tasks count a deed, with the numbers by which the client knows it. */
interface TaskEvent {
  /** Its page; the ranking has the next one. */
  kind: number;
  deed: Deed;
  /** Its rank list. */
  ranking?: number;
  /** In the message of the events that come back. */
  loop?: number;
  /** The constant with what it gives besides while it runs. */
  bonus?: number;
  /** How often the most eager residents do it in a day. */
  eager: number;
}

export const taskEvents: readonly TaskEvent[] = [
  { kind: 16, deed: 'goldTouches', ranking: 13, eager: 14 },
  { kind: 21, deed: 'dreamFloors', ranking: 14, loop: 6, eager: 3 },
  { kind: 23, deed: 'quickHunts', ranking: 15, loop: 7, bonus: 330, eager: 7 },
  { kind: 25, deed: 'deliveries', ranking: 16, loop: 8, bonus: 331, eager: 12 },
  { kind: 27, deed: 'expeditionStages', loop: 9, bonus: 332, eager: 0 },
];

/**
 * What the event around a deed gives now: further quick battles to buy, per cent off the energy of
 * deliveries, better spoils of the expedition. 0 while it does not run.
 */
export function eventBonus(player: Player, deed: Deed): number {
  const event = taskEvents.find((one) => one.deed === deed && one.bonus);
  return event && openRuns(player, event).length > 0 ? constantOf(event.bonus!) : 0;
}
