/*
 * Counts the days on which a player recharges enough and gives the gifts that belong to those
 * numbers of days, round after round. Recharges add days, claims mark gifts as taken, and both end
 * in sendRound, which moves to the next round when it is due before it tells the client.
 */
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { rechargedToday, rechargeListeners } from '../players/recharges';
import { giveAndShow } from '../players/rewards';
import { refuse } from '../Refusal';
import { rowsOf } from '../tables';
import { daily } from '../time/periods';

/** Results of claims. */
const nothingDue = 0;
const success = 1;

const rows = [...rowsOf('mydb_JThaoli_tbl').values()];
const lastRound = Math.max(...rows.map((row) => Number(row.轮数)));

/** Days with a recharge in the present round. */
const rounds = new PlayerState(() => ({ round: 1, days: 0, taken: 0, countedOn: -1 }));

const daysOf = (row: (typeof rows)[number]) => Number(row.累计充值天数);

type Round = ReturnType<typeof rounds.of>;

const giftsOf = ({ round }: Round) => rows.filter((row) => Number(row.轮数) === round);

/** Those that were not taken. */
const openGifts = (state: Round) =>
  giftsOf(state).filter((row) => !(state.taken & (1 << daysOf(row))));

/** Days that a round has no gift for begin the next one, once all its gifts are taken. */
function goOn(state: Round): void {
  const last = Math.max(...giftsOf(state).map(daysOf));
  if (openGifts(state).length > 0 || state.days <= last) return;
  const round = Math.min(state.round + 1, lastRound);
  // Surplus days are carried over: if the last gift needs 7 days, 8 days become day 1 of the next
  // round. The last round follows itself.
  Object.assign(state, { round, days: state.days - last, taken: 0 });
}

function sendRound(player: Player): void {
  goOn(rounds.of(player));
  const { round: nround, days: ntimes, taken: nawardlog } = rounds.of(player);
  player.send('13.22', 'pbAccumulativeGiftInfo', { nround, ntimes, nawardlog });
}

function take(player: Player): void {
  const state = rounds.of(player);
  // One request takes one gift, the first in the table's order that is due.
  const gift = openGifts(state).find((row) => daysOf(row) <= state.days) ?? refuse(nothingDue);
  // Marked before sendRound, which may begin the next round at once and clear the mask; the gift
  // is already held here and is still given.
  state.taken |= 1 << daysOf(gift);
  sendRound(player);
  player.result('13.23', success);
  giveAndShow(player, gift.对应奖励);
}

rechargeListeners.push((player) => {
  const state = rounds.of(player);
  const least = Number(rows[0]!['最少充值金额(元宝)']);
  // The sum of the day is compared, so several small recharges can reach the least together, but a
  // day counts once.
  if (state.countedOn === daily.number || rechargedToday(player) < least) return;
  state.days++;
  state.countedOn = daily.number;
  sendRound(player);
});

/** Gifts for days on which a player recharges. */
export default new Feature().onReady(sendRound).on('13.23', 'pbGetAccumulativeGiftAward', take);
