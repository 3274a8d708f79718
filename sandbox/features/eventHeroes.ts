import { openRuns } from '../events/calendar';
import { eventFeature } from '../events/eventKinds';
import { calendarListeners } from '../events/tellEvents';
import { draws } from '../players/draws';
import {
  featured,
  featuredSummons,
  hasFreeSummon,
  heroTable,
  sendSummons,
  summon,
} from '../players/summons';
import { refuse } from '../Refusal';

/** The result of a summon after the event. */
const notOpen = 13;

draws.set(featured, (player, count) => {
  if (openRuns(player, { kind: heroTable }).length === 0) refuse(notOpen);
  summon(player, featured, count);
});

// The count begins anew with each event.
calendarListeners.push(sendSummons);

/** Summons with three heroes that come more often, and rewards for many of them. */
export default eventFeature(heroTable, {
  isReady: (player, { keys: [needed = 0] }) => featuredSummons(player) >= needed,
  waits: (player) => hasFreeSummon(player, featured),
});
