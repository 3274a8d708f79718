/*
 * Gives rewards for the seconds a player has been in the game today. These are the total time
 * played minus the total when the day's entry was made, and the rewards taken are bits in the same
 * entry, so both begin anew with the day. On request take hands out one reward; at the end of the
 * day untakenOf gathers those that were reached but not taken.
 */
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { type Goods, giveAndShow, sumOf } from '../players/rewards';
import { sendUntaken } from '../players/untaken';
import { refuse, telling } from '../Refusal';
import { seconds } from '../seconds';
import { rowsOf } from '../tables';
import { PeriodState } from '../time/PeriodState';
import { daily } from '../time/periods';

const success = 0;
const other = 1;
const takenBefore = 2;
const tooEarly = 3;

const rows = rowsOf('mydb_zaixianjiangli_tbl');
const ids = [...rows.keys()];

/** All time that the player has ever been in the game. */
const timePlayed = ({ played, isPresent, lastSeen }: Player) =>
  played + (isPresent ? seconds() - lastSeen : 0);

/** What the day began with, and the rewards of today that were taken. */
const days = new PeriodState(daily, (player) => ({ from: timePlayed(player), taken: 0 }));

const timeToday = (player: Player) => timePlayed(player) - days.of(player).from;

function sendTime(player: Player): void {
  const body = { onlinesec: timeToday(player), prizegotdata: days.of(player).taken };
  player.send('28.44', 'pbOnlineRewardInfo', body);
}

/**
 * Bits begin at place 1, so the first row has 2, the second 4 and the third 8.
 */
const bitOf = (id: number) => 2 ** (ids.indexOf(id) + 1);

function untakenOf(player: Player): Goods {
  const { taken } = days.of(player);
  const reached = [...rows].filter(([, row]) => Number(row.领取时间) <= timeToday(player));
  return sumOf(...reached.flatMap(([id, row]) => (taken & bitOf(id) ? [] : row.奖励)));
}

function take(player: Player, id: number): void {
  const row = rows.get(id) ?? refuse(other);
  const day = days.of(player);
  if (day.taken & bitOf(id)) refuse(takenBefore);
  if (timeToday(player) < Number(row.领取时间)) refuse(tooEarly);
  // Adding does the same as setting the bit, since the check above made sure that it is still
  // clear.
  day.taken += bitOf(id);
  sendTime(player);
  answer(player, success);
  giveAndShow(player, row.奖励);
}

const answer = (player: Player, prizeindex: number) =>
  player.send('28.45', 'pbQueryGetOnlineReward', { prizeindex });

/** Rewards for time in the game, each day anew. */
export default new Feature()
  .onReady(sendTime)
  .onEnd(daily, sendUntaken('在线奖励', untakenOf))
  .onNext(daily, ({ online }) => online.forEach(sendTime))
  .on(
    '28.45',
    'pbQueryGetOnlineReward',
    telling((player, { prizeindex }) => take(player, prizeindex), answer),
  );
