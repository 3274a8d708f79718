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

/** The gifts of the round that were not taken. */
function openGifts({ round, taken }: { round: number; taken: number }) {
  const own = rows.filter((row) => Number(row.轮数) === round);
  return own.filter((row) => !(taken & (1 << daysOf(row))));
}

function sendRound(player: Player): void {
  const { round: nround, days: ntimes, taken: nawardlog } = rounds.of(player);
  player.send('13.22', 'pbAccumulativeGiftInfo', { nround, ntimes, nawardlog });
}

function take(player: Player): void {
  const state = rounds.of(player);
  const gift = openGifts(state).find((row) => daysOf(row) <= state.days) ?? refuse(nothingDue);
  state.taken |= 1 << daysOf(gift);
  sendRound(player);
  player.result('13.23', success);
  giveAndShow(player, gift.对应奖励);
}

rechargeListeners.push((player) => {
  const state = rounds.of(player);
  const least = Number(rows[0]!['最少充值金额(元宝)']);
  if (state.countedOn === daily.number || rechargedToday(player) < least) return;
  // Another round begins with the first recharge after the last gift.
  if (openGifts(state).length === 0) {
    Object.assign(state, { round: Math.min(state.round + 1, lastRound), days: 0, taken: 0 });
  }
  state.days++;
  state.countedOn = daily.number;
  sendRound(player);
});

/** Gifts for days on which a player recharges. */
export default new Feature().onReady(sendRound).on('13.23', 'pbGetAccumulativeGiftAward', take);
