/*
 * Sells funds and pays out their rewards as the player progresses. Buying one enters its goods
 * with nothing taken; each claim then finds its reward row, compares the progress of that kind
 * with the row's condition, and sets a bit. The client gets the whole state after a purchase,
 * after a claim and when the day changes.
 */
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { topFloorOf } from '../players/climbs';
import { hunts } from '../players/hunts';
import { giveAndShow } from '../players/rewards';
import { sales } from '../players/sales';
import { level, wealthOf } from '../players/wealth';
import { refuse } from '../Refusal';
import { rowsOf } from '../tables';
import { daily } from '../time/periods';

/** Results of claims. */
const success = 1;
const noReward = 3;
const notBought = 4;
const tooEarly = 5;
const takenBefore = 6;

/** How far a player has come, by the kind of the fund. */
const progress: { readonly [type: number]: (player: Player) => number } = {
  1: (player) => wealthOf(player, level),
  2: (player) => hunts.of(player).finished,
  3: topFloorOf,
};

const rewards = [...rowsOf('mydb_ChaoZhiJin_tbl').values()];

/** The grades that were bought, by their goods; rewards that were taken stand as bits. */
const funds = new PlayerState(() => new Map<number, { taken: number; day: number }>());

function sendFunds(player: Player): void {
  const info = [...funds.of(player)].map(([goods, { taken, day }]) => {
    // The first row with these goods stands for the fund, so all rows of the same goods must share
    // one type and step.
    const row = rewards.find((one) => Number(one.充值档位id) === goods)!;
    const [type, step] = [Number(row.基金类型), Number(row.阶段)];
    return { type, step, nawardlog: taken, todayget: Number(day === daily.number) };
  });
  player.send('13.33', 'pbFundsInfos', { info });
}

function take(player: Player, request: netData.pbGetFundsPrize): void {
  // The rows hold text and the request numbers, so both sides are joined into text such as "1,2,3"
  // before they are compared.
  const wanted = [request.type, request.step, request.order].join();
  const reward =
    rewards.find((row) => [row.基金类型, row.阶段, row.阶段奖励排序].join() === wanted) ??
    refuse(noReward);
  const fund = funds.of(player).get(Number(reward.充值档位id)) ?? refuse(notBought);
  if (progress[request.type]!(player) < Number(reward.奖励领取条件)) refuse(tooEarly);
  // Each order has its own bit: order 3 is 8, and a log of 2 becomes 10 once it is taken.
  const bit = 1 << request.order;
  if (fund.taken & bit) refuse(takenBefore);
  fund.taken |= bit;
  // Remembers the day of the latest claim, from which todayget is worked out.
  fund.day = daily.number;
  sendFunds(player);
  player.result('13.32', success);
  giveAndShow(player, reward.奖励);
}

// Many rows share the same goods, and the set registers each of them once, when the module loads.
for (const goods of new Set(rewards.map((row) => Number(row.充值档位id)))) {
  sales.give({ id: goods }, (player) => {
    if (funds.of(player).has(goods)) refuse(takenBefore);
    // A day of -1 marks a fund from which nothing has been claimed.
    funds.of(player).set(goods, { taken: 0, day: -1 });
    sendFunds(player);
  });
}

/** Funds that are bought once, and pay for what the player reaches. */
export default new Feature()
  .onReady(sendFunds)
  .onNext(daily, ({ online }) => online.forEach(sendFunds))
  .on('13.32', 'pbGetFundsPrize', take);
