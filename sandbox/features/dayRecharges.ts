/*
 * Gives rewards for the amount recharged within a day, by tiers. tiersOf picks the rows that hold
 * today, isPaid compares the day's recharge with a tier's minimum, and a bit in the daily log
 * marks what was taken. Players claim tiers with 13.44, and what they have earned but not claimed
 * is handed to sendUntaken at the end of the day.
 */
import { Calendar } from '#src/game/bry/render/sysTools/utils/timer/Calendar';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { rechargedToday } from '../players/recharges';
import { type Goods, giveAndShow, sumOf } from '../players/rewards';
import { roleValues } from '../players/roleValues';
import { sendUntaken } from '../players/untaken';
import { refuse } from '../Refusal';
import { seconds } from '../seconds';
import { rowsOf } from '../tables';
import { serverDay } from '../time/opening';
import { PeriodState } from '../time/PeriodState';
import { daily } from '../time/periods';

/** Results of claims. */
const success = 1;
const noTier = 3;
const takenBefore = 4;
const tooLittle = 5;

type Tier = gameTables.mydb_meirishouchong_tbl;

const rows = [...rowsOf('mydb_meirishouchong_tbl').values()];

/** Tiers that were taken, as bits. */
const logs = new PeriodState(daily, () => ({ taken: 0 }));

/** The first days of a server have rewards of their own, then each day of the week has. */
function tiersOf(player: Player) {
  const day = serverDay(player.server);
  // Day 3 of a server looks for type 1 with time 2, as the table counts those days from 0. From
  // day 8 on it is type 2 with the weekday.
  const [type, time] = day > 7 ? [2, Calendar.weekday(seconds())] : [1, day - 1];
  return rows.filter((row) => Number(row.类型) === type && Number(row.时间要求) === time);
}

/**
 * The tier's index is the position of its bit: tier 3 is the bit of value 8.
 */
const isTaken = (player: Player, index: number) => (logs.of(player).taken & (1 << index)) !== 0;

const isPaid = (player: Player, { 需求元宝: least }: Tier) =>
  rechargedToday(player) >= Number(least);

function untakenOf(player: Player): Goods {
  const paid = tiersOf(player).filter((tier) => isPaid(player, tier));
  // Tiers add up: whoever pays enough for the third has also earned the lower ones, each with its
  // own reward.
  return sumOf(...paid.flatMap((one) => (isTaken(player, Number(one.档位)) ? [] : one.奖励)));
}

function take(player: Player, index: number): void {
  const tier = tiersOf(player).find((one) => Number(one.档位) === index) ?? refuse(noTier);
  if (isTaken(player, index)) refuse(takenBefore);
  if (!isPaid(player, tier)) refuse(tooLittle);
  const log = logs.of(player);
  // Marked before the reward is given. With tier 1 taken the log is 2, and tier 3 makes it 10; the
  // client gets the whole log back.
  log.taken |= 1 << index;
  player.result('13.44', success, { parm1: log.taken });
  giveAndShow(player, tier.奖励);
}

// Puts the log among the role's values, so that the client can know the taken tiers without a
// claim.
roleValues.push((player) => ({ dailychargelog: logs.of(player).taken }));

/** Rewards for what is recharged on one day. */
export default new Feature()
  .onEnd(daily, sendUntaken('每日充值', untakenOf))
  .on('13.44', 'stGetDailyChargePrize', (player, { index }) => take(player, index));
