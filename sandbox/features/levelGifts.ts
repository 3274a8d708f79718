/*
 * Offers gifts for levels from a stock that the whole server shares. Sales are counted in taken,
 * which leftOf subtracts from the copies in the entry; a gift is ready when the level is reached
 * and some are left.
 */
import { openRuns } from '../events/calendar';
import type { EventRun } from '../events/EventRun';
import { eventFeature } from '../events/eventKinds';
import type { Entry } from '../events/rows';
import { tellChange } from '../events/tellEvents';
import type { Player } from '../Player';
import { deedListeners } from '../players/deeds';
import { level, wealthOf } from '../players/wealth';
import { ServerState } from '../ServerState';

/** The kind of the event. */
const levelGifts = 1;

/** What players have taken of each run. */
const taken = new ServerState(() => new Map<string, number>());

/**
 * The start of the run is part of the key, so the same event counts from nothing when it is held
 * again.
 */
const keyOf = ({ row, begins }: EventRun, { number }: Entry) => `${row.id} ${begins} ${number}`;

function leftOf({ server }: Player, entry: Entry, run: EventRun): number {
  // The first key of an entry is the level needed, the second the number of copies; without a
  // second there are none.
  const [, copies = 0] = entry.keys;
  return copies - (taken.of(server).get(keyOf(run, entry)) ?? 0);
}

deedListeners.push((player, deed) => {
  // A new level can make gifts ready, so the open runs of this kind are sent again.
  if (deed !== 'level') return;
  for (const run of openRuns(player, { kind: levelGifts })) tellChange(player, run);
});

/** Gifts for levels, of which there are only so many for the whole server. */
export default eventFeature(levelGifts, {
  left: leftOf,
  charge({ server }, entry, copies, run) {
    const key = keyOf(run, entry);
    taken.of(server).set(key, (taken.of(server).get(key) ?? 0) + copies);
  },
  isReady: (player, entry, run) =>
    wealthOf(player, level) >= entry.keys[0]! && leftOf(player, entry, run) > 0,
});
