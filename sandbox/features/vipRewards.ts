/*
 * Sells packs for ingots, once each, and gives a daily reward that depends on the VIP level.
 * Purchases last as bits of one number, while the mark of the reward belongs to the day. Both
 * requests check everything first, then write their mark, and only then hand out goods. At the end
 * of a day the same mark decides whose reward is still untaken.
 */
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { type Goods, giveAndShow, inIngots, pay } from '../players/rewards';
import { roleValues } from '../players/roleValues';
import { cameToday, sendUntaken } from '../players/untaken';
import { vipOf } from '../players/wealth';
import { refuse } from '../Refusal';
import { rowsOf } from '../tables';
import { PeriodState } from '../time/PeriodState';
import { daily } from '../time/periods';

/** Results of requests. */
const failed = 0;
/**
 * Unlike in the tower, 1 is success here and 0 a failure.
 */
const success = 1;
/**
 * Shares its number with takenBefore; the two never meet, as one answers "13.30" and the other
 * "13.34".
 */
const noPack = 3;
const takenBefore = 3;
const fewVip = 5;
const tooPoor = 6;

const packs = rowsOf('mydb_viplibao_tbl');
const levels = rowsOf('mydb_vipconfig_tbl');

/** The packs that were bought, by the bits of their ids. */
const purchases = new PlayerState(() => ({ log: 0 }));

/** The VIP level whose reward was taken today, 0 before. */
const rewards = new PeriodState(daily, () => ({ vipdaily: 0 }));

roleValues.push((player) => rewards.of(player));

function buyPack(player: Player, id: number): void {
  const pack = packs.get(id) ?? refuse(noPack);
  const bought = purchases.of(player);
  // Pack 3 is the bit 1 << 3, which is 8; a log of 10 thus means packs 1 and 3. Ids have to stay
  // below 32, because a shift counts modulo 32.
  if (bought.log & (1 << id)) refuse(failed);
  if (vipOf(player) < Number(pack.需求VIP)) refuse(fewVip);
  // Paying can refuse, so the bit is set only afterwards and a pack that was not paid for stays on
  // offer.
  pay(player, inIngots(Number(pack.现价)), tooPoor);
  bought.log |= 1 << id;
  player.result('13.30', success, { parm1: bought.log });
  giveAndShow(player, pack.礼包奖励);
}

function takeReward(player: Player): void {
  const today = rewards.of(player);
  if (!vipOf(player)) refuse(failed);
  if (today.vipdaily) refuse(takenBefore);
  // The level doubles as the mark for "taken": it cannot be 0 here, as players without VIP were
  // refused above.
  today.vipdaily = vipOf(player);
  player.result('13.34', success);
  giveAndShow(player, rewardOf(player));
}

/**
 * Needs a row for the current level, so callers first make sure that the level is not 0.
 */
const rewardOf = (player: Player): Goods => levels.get(vipOf(player))!.每日福利;

const untakenOf = (player: Player): Goods =>
  vipOf(player) && cameToday(player) && !rewards.of(player).vipdaily ? rewardOf(player) : '';

/** What a VIP level offers: packs for ingots, once each, and a reward every day. */
export default new Feature()
  .onReady((player) =>
    player.send('13.31', 'pbVipGiftInfo', { vipgiftlog: purchases.of(player).log }),
  )
  .onEnd(daily, sendUntaken('VIP每日福利', untakenOf))
  .on('13.30', 'pbBuyVipGift', (player, { index }) => buyPack(player, index))
  .on('13.34', 'pbGetVipDaily', takeReward);
