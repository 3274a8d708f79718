import { openRuns } from '../events/calendar';
import type { EventRun } from '../events/EventRun';
import { eventFeature } from '../events/eventKinds';
import { tellChange } from '../events/tellEvents';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { starListeners } from '../players/stars';

/** The client's page. */
const risingHeroes = 18;

/** With how many stars heroes have come out of the hero palace, in each run of the event. */
const reached = new PlayerState(() => new WeakMap<EventRun, Set<number>>());

function starsIn(player: Player, run: EventRun): Set<number> {
  const runs = reached.of(player);
  const stars = runs.get(run) ?? new Set(player.kind === 'rich' ? [4] : []);
  runs.set(run, stars);
  return stars;
}

function sendStars(player: Player): void {
  const starlev = openRuns(player, { kind: risingHeroes }).flatMap((run) => [
    ...starsIn(player, run),
  ]);
  player.send('13.47', 'stOAHeroStarLevInfos', { starlev, oaisopen: starlev.length > 0 });
}

starListeners.push((player, stars) => {
  for (const run of openRuns(player, { kind: risingHeroes })) {
    starsIn(player, run).add(stars);
    sendStars(player);
    tellChange(player, run);
  }
});

/** Rewards for heroes that get a star during an event. */
export default eventFeature(risingHeroes, {
  isReady: (player, { keys: [lowest = 0, highest = 0] }, run) =>
    [...starsIn(player, run)].some((stars) => stars >= lowest && stars <= highest),
}).onReady(sendStars);
