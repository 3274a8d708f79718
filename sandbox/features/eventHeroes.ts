import { SummonType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/summon/SummonType';
import { openRuns } from '../events/calendar';
import { eventFeature } from '../events/eventKinds';
import { calendarListeners } from '../events/tellEvents';
import { draws } from '../players/draws';
import {
  featuredHeroes,
  featuredSummons,
  hasFreeSummon,
  heroTable,
  sendSummons,
  summon,
} from '../players/summons';
import { refuse } from '../Refusal';

/** The result of a summon after the event. */
const notOpen = 13;

for (const [kind, hero] of featuredHeroes) {
  draws.set(kind, (player, count) => {
    if (openRuns(player, { kind: heroTable }).length === 0) refuse(notOpen);
    summon(player, SummonType.CARD_TABLE, count, hero);
  });
}

// The count begins anew with each event.
calendarListeners.push(sendSummons);

/** Summons with three heroes that come more often, and rewards for many of them. */
export default eventFeature(heroTable, {
  isReady: (player, { keys: [needed = 0] }) => featuredSummons(player) >= needed,
  waits: (player) => hasFreeSummon(player, SummonType.CARD_TABLE),
});
