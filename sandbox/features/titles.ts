/*
 * Gives titles for levels, for a tower floor and for presence on the server's seventh day, and
 * lets a player wear one that he owns. Levels and floors arrive through `deedListeners`; the
 * seventh day is checked both when a player gets ready and when the day turns. Since the same
 * occasion can come more than once, what is already owned is asked before giving.
 */
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { giveBorder } from '../players/borders';
import { topFloorOf } from '../players/climbs';
import { deedListeners } from '../players/deeds';
import { endTitles, giveTitles, tellTitles, wearTitle } from '../players/giveTitles';
import { everybody } from '../players/people';
import { titleEnds, titles } from '../players/titles';
import { level, wealthOf } from '../players/wealth';
import { refuse } from '../Refusal';
import { serverDay } from '../time/opening';
import { daily } from '../time/periods';

/** Kind of the change in the message. */
const atFirst = 1;

/** Results of putting a title on. */
const worn = 1;
const takenOff = 2;
const notOwned = 3;
const changed = 4;

/** Titles for levels of the role. */
const forLevels = [
  { id: 1, from: 5 },
  { id: 2, from: 15 },
  { id: 3, from: 30 },
];

function wear(player: Player, { titleId }: netData.stOPCretsTitleShow): void {
  const { owned, worn: before } = titles.of(player);
  if (!owned.has(titleId)) refuse(notOwned);
  // Asking for the title that is worn takes it off. With 2 worn, asking for 2 gives 0 and
  // `takenOff`, and asking for 3 gives `changed`; with none worn it is `worn`.
  const next = before === titleId ? 0 : titleId;
  player.result('13.2', next === 0 ? takenOff : before === 0 ? worn : changed);
  wearTitle(player, next);
}

const climber = 4;
const climbersFloor = 30;

/** For whoever comes on the seventh day of the server, for a week: a title, and a border. */
const guest = 7;
const guestsBorder = 4;
const guestsDay = 7;

function greet(player: Player): void {
  if (serverDay(player.server) !== guestsDay || titles.of(player).owned.has(guest)) return;
  // Today counts as the first of the seven days: given on day 7, the title ends when day 14
  // begins, whatever the hour of arrival.
  giveTitles(player, [guest], Math.round(daily.beginOf(daily.number + guestsDay)));
  giveBorder(player, guestsBorder);
}

deedListeners.push((player, deed) => {
  if (deed === 'towerFloor' && topFloorOf(player) >= climbersFloor) {
    if (!titles.of(player).owned.has(climber)) giveTitles(player, [climber]);
  }
  if (deed !== 'level') return;
  const { owned } = titles.of(player);
  // Several levels may be passed at once: a rise from 4 to 16 gives titles 1 and 2 together.
  const reached = forLevels.filter(({ from }) => wealthOf(player, level) >= from);
  const fresh = reached.map(({ id }) => id).filter((id) => !owned.has(id));
  if (fresh.length > 0) giveTitles(player, fresh);
});

/** The titles of players. */
export default new Feature()
  .onReady((player) => {
    // Comes before the titles are read, so that one given just now is already in the list sent.
    greet(player);
    const { owned, worn } = titles.of(player);
    tellTitles(player, owned.keys(), atFirst);
    player.send('13.2', 'stOPCretsTitleShow', { titleId: worn });
  })
  .onNext(daily, ({ online }) => online.forEach(greet))
  .onNext(titleEnds, (server) => everybody(server).forEach(endTitles))
  .on('13.2', 'stOPCretsTitleShow', wear);
