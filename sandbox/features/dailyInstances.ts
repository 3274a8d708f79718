/*
 * Lets a player fight the daily instances, free at first and then for ingots. challenge finds the
 * row for type and difficulty, checks level and power, uses up a try and sends the fight; its
 * callback records a win and names the reward. Tries are counted by type in two daily limits,
 * while the hardest cleared difficulty stays from day to day. The state is sent when the player is
 * ready, after a fight and when a new day begins.
 */
import { PrivilegeType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/Others/PrivilegeType';
import { enemiesOf } from '../battle/instances';
import { makeRecord } from '../battle/makeRecord';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { did } from '../players/deeds';
import { sendFight, unlessFighting } from '../players/fights';
import { partyOf } from '../players/parties';
import { powerOf } from '../players/people';
import { privilegeOf } from '../players/privileges';
import { inIngots, pay } from '../players/rewards';
import { level, wealthOf } from '../players/wealth';
import { refuse } from '../Refusal';
import { seconds } from '../seconds';
import { rowsOf } from '../tables';
import { Limit } from '../time/Limit';
import { daily } from '../time/periods';

const unknown = 2;
const noTries = 3;
const tooPoor = 4;
const stillFighting = 5;
const tooLow = 6;
const tooWeak = 7;

const rows = [...rowsOf('mydb_richangfuben_tbl_utf8').values()];
/**
 * Taken from the rows, so a type added to the table is sent without a change here.
 */
const types = [...new Set(rows.map((row) => Number(row.副本类型)))];

/** By types the hardest difficulty that is cleared, and what was used today. */
const cleared = new PlayerState(() => new Map<number, number>());
const free = new Limit(daily);
const bought = new Limit(daily);

function sendState(player: Player): void {
  const datas = types.map((nType) => ({
    nType,
    nLevel: cleared.of(player).get(nType) ?? 0,
    nFree: free.used(player, nType),
    nBuy: bought.used(player, nType),
  }));
  player.send('7.17', 'stSyncDailyInsData', { datas });
}

function challenge(player: Player, { nType, nLevel }: netData.stDailyInsQueryIn): void {
  const row = rows.find((one) => {
    return Number(one.副本类型) === nType && Number(one.副本难度) === nLevel;
  });
  const best = cleared.of(player).get(nType) ?? 0;
  // Difficulties open one by one: with 3 cleared, 1 to 4 can be fought and 5 is refused.
  if (!row || nLevel > best + 1) refuse(unknown);
  if (wealthOf(player, level) < Number(row.进入等级)) refuse(tooLow);
  // Power is asked for just at a new difficulty; one that was cleared before can be repeated with
  // less.
  if (nLevel > best && powerOf(player) < Number(row.挑战需求战力)) refuse(tooWeak);
  const allowed = Number(row.每日免费次数);
  // Free tries go first. With two free ones a day, the third challenge takes the other branch and
  // costs ingots.
  if (free.used(player, nType) < allowed) {
    free.use(player, allowed, noTries, { what: nType });
  } else {
    const purchases = privilegeOf(player, PrivilegeType.DAILY_INS);
    // Asked before the payment, as bought.use would refuse too late, when the ingots are already
    // gone.
    if (bought.used(player, nType) >= purchases) refuse(noTries);
    pay(player, inIngots(Number(row.单次扫荡价格)), tooPoor);
    bought.use(player, purchases, noTries, { what: nType });
  }
  const instance = Number(row.副本id);
  const sides = { left: partyOf(player), right: enemiesOf(instance) };
  const record = makeRecord({ instance, ...sides, seed: seconds() });
  player.result('7.18', 0);
  // The try is used up by now, whether the fight is won or lost.
  sendFight(player, record, (won) => {
    if (won) {
      // An easier instance that is won again must not lower the record: with 5 cleared, a win at 2
      // leaves 5.
      cleared.of(player).set(nType, Math.max(best, nLevel));
      did(player, 'dailyStages');
    }
    sendState(player);
    return won ? row.通关奖励 : '';
  });
}

/** The daily instances by types and difficulties. */
export default new Feature()
  .onReady(sendState)
  .onNext(daily, ({ online }) => online.forEach(sendState))
  .on('7.18', 'stDailyInsQueryIn', unlessFighting(challenge, stillFighting));
