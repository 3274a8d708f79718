/*
 * Gives rewards for reaching recharge tiers, one for each login day counted from the day a tier
 * was reached. sendTiers does more than send: it notes that first day in the tier, and take relies
 * on it. It therefore runs on entry, on each new day and after recharges.
 */
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { loginDays } from '../players/loginDays';
import { rechargedBy, rechargeListeners } from '../players/recharges';
import { giveAndShow } from '../players/rewards';
import { refuse } from '../Refusal';
import { rowsOf } from '../tables';
import { daily } from '../time/periods';

/** Results of claims. */
const success = 1;
const noReward = 3;
const takenBefore = 4;
const tooFewDays = 5;

const rows = [...rowsOf('mydb_HaoHuaShouChong_tbl').values()];

/** What has to be recharged for each tier. */
const needs = [...new Set(rows.map((row) => Number(row.需求充值元宝数量)))];

/** Days whose rewards were taken, as bits, and the login day on which the tier was reached. */
const tiers = new PlayerState(() => needs.map((need) => ({ need, taken: 0, since: 0 })));

type Tier = ReturnType<typeof tiers.of>[number];

/**
 * The day of reaching the tier is day 1: reached on login day 4, it is day 3 on login day 6. A
 * since of 0 means not reached and gives 0, so no reward is open.
 */
const daysOf = (player: Player, { since }: Tier) => (since ? loginDays(player).all - since + 1 : 0);

function sendTiers(player: Player): void {
  const realyb = rechargedBy(player);
  const infos = tiers.of(player).map((tier) => {
    // The first day is set once and kept, as ||= leaves a value other than 0 alone.
    if (realyb >= tier.need) tier.since ||= loginDays(player).all;
    const logindays = daysOf(player, tier);
    return { needyb: tier.need, realyb, logindays, bitlog: tier.taken };
  });
  player.send('13.43', 'stLuxuryChargeInfos', { infos });
}

function take(player: Player, need: number, day: number): void {
  const tier = tiers.of(player).find((one) => one.need === need) ?? refuse(noReward);
  const isMeant = (row: (typeof rows)[number]) =>
    Number(row.需求充值元宝数量) === need && Number(row.累计登陆天数) === day;
  const row = rows.find(isMeant) ?? refuse(noReward);
  if (day > daysOf(player, tier)) refuse(tooFewDays);
  // Each day has its own bit: with days 1 and 3 taken, the value is 2 + 8 = 10.
  if (tier.taken & (1 << day)) refuse(takenBefore);
  tier.taken |= 1 << day;
  player.result('13.42', success, { parm1: tier.taken, parm2: need });
  giveAndShow(player, row.奖励);
}

rechargeListeners.push(sendTiers);

/** Rewards for large recharges, one for each of the next login days. */
export default new Feature()
  .onReady(sendTiers)
  .onNext(daily, ({ online }) => online.forEach(sendTiers))
  .on('13.42', 'stGetLuxuryChargePrize', (player, { needyb, logindays }) =>
    take(player, needyb, logindays),
  );
