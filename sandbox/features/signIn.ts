/*
 * Keeps three bit logs per player and month, in which the bit of a day stands at 2 ** day. A
 * recharge listener sets the recharge bit, and a claim checks the logs, sets the matching taken
 * bit and hands out the goods. When the month ends, the same logs tell which rewards are still
 * waiting. Days are counted by logins within the month, not by date.
 */
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { loginDays } from '../players/loginDays';
import { rechargedToday, rechargeListeners } from '../players/recharges';
import { type Goods, giveAndShow, sumOf } from '../players/rewards';
import { sendUntaken } from '../players/untaken';
import { refuse } from '../Refusal';
import { rowsOf } from '../tables';
import { PeriodState } from '../time/PeriodState';
import { daily, monthly } from '../time/periods';

/** Results of claims. */
const success = 1;
const tooFewDays = 3;
const takenBefore = 4;
const noReward = 5;

/** Kinds of a day's rewards. */
const forComing = 1;
const forRecharge = 2;

const rows = rowsOf('mydb_qdjiangli_tbl');

/** The days of this month as bits. */
const calendars = new PeriodState(monthly, () => ({ taken: 0, recharged: 0, rechargeTaken: 0 }));

function sendCalendar(player: Player): void {
  const { taken, recharged, rechargeTaken } = calendars.of(player);
  player.send('13.19', 'pbSignInInfo', {
    monthlogindays: loginDays(player).ofMonth,
    signinprizelog: taken,
    signinrechargelog: recharged,
    signinrechargeprizelog: rechargeTaken,
  });
}

function sign(player: Player, type: number, day: number): void {
  const row = rows.get(day) ?? refuse(noReward);
  const calendar = calendars.of(player);
  const bit = 2 ** day;
  const log = { [forComing]: 'taken', [forRecharge]: 'rechargeTaken' } as const;
  // A type other than the two known kinds finds no log here and is refused like a day without a
  // row.
  const taken = log[type as keyof typeof log] ?? refuse(noReward);
  if (day > loginDays(player).ofMonth) refuse(tooFewDays);
  if (type === forRecharge && !(calendar.recharged & bit)) refuse(noReward);
  if (calendar[taken] & bit) refuse(takenBefore);
  // Adding works as setting a bit because the check before has shown it clear. Adding day 3 twice
  // would give 16, the bit of day 4.
  calendar[taken] += bit;
  player.result('13.18', success, { parm1: type, parm2: day });
  giveAndShow(player, rewardOf(row));
}

/** The first month of all has number 0. */
const rewardOf = (row: gameTables.mydb_qdjiangli_tbl): Goods =>
  monthly.number % 2 === 1 ? row['可领取奖励(双)'] : row['可领取奖励(单)'];

function untakenOf(player: Player): Goods {
  const { taken, recharged, rechargeTaken } = calendars.of(player);
  const { ofMonth } = loginDays(player);
  const goods = [...rows].flatMap(([day, row]) => {
    // Compared with 0 and not by sign, since & yields a negative number for day 31.
    const isIn = (log: number) => (log & (2 ** day)) !== 0;
    const waiting = [!isIn(taken), isIn(recharged) && !isIn(rechargeTaken)].filter(Boolean);
    return day <= ofMonth ? waiting.map(() => rewardOf(row)) : [];
  });
  return sumOf(...goods);
}

rechargeListeners.push((player) => {
  const today = loginDays(player).ofMonth;
  const calendar = calendars.of(player);
  // Without a row for today the bound is NaN; the comparison is then false, and the negation
  // returns.
  if (!(rechargedToday(player) >= Number(rows.get(today)?.['保底充值金额(元宝)']))) return;
  if (!(calendar.recharged & (2 ** today))) calendar.recharged += 2 ** today;
  sendCalendar(player);
});

/** The calendar with a reward for each day on which a player comes, and another for a recharge. */
export default new Feature()
  .onReady(sendCalendar)
  .onEnd(monthly, sendUntaken('签到', untakenOf))
  .onNext(daily, ({ online }) => online.forEach(sendCalendar))
  .on('13.18', 'pbSignInGetPrize', (player, { type, days }) => sign(player, type, days));
