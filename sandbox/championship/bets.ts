import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { changeValue, wealthOf } from '../players/wealth';
import type { Draft } from '../protocol/Draft';
import { constantOf } from '../tables';
import { Limit } from '../time/Limit';
import { daily } from '../time/periods';
import { type Bout, open } from './Bout';
import { roundOf } from './schedule';

/** The currency that bets are placed in, among the values of a role. */
const coins = 11;

export const freeCoins = 100;
const payoutRate = constantOf(100);
const mostKept = 50;

/** What a player has to do with a fight that was offered for bets. */
export interface Bet {
  bout: Bout;
  /** 0 for the first fighter, 1 for the second. */
  side: number;
  /** 0 until a bet is placed. */
  count: number;
  settled: boolean;
}

/** The latest first. */
const bets = new PlayerState<Bet[]>(() => []);
const gifts = new Limit(daily);

export const coinsOf = (player: Player): number => wealthOf(player, coins);
export const betsOf = (player: Player): readonly Bet[] => bets.of(player);

/** The player's bet on a fight, which is empty before it is placed. */
export function betOn(player: Player, bout: Bout): Bet {
  const known = betsOf(player).find((bet) => bet.bout === bout);
  return known ?? { bout, side: 0, count: 0, settled: false };
}

export function place(player: Player, bet: Bet, side: number, count: number): void {
  const all = bets.of(player);
  all.unshift(Object.assign(bet, { side, count }));
  all.splice(mostKept);
  changeValue(player, coins, -count);
}

/** Once a day: championships follow each other quickly here. */
export function takeFreeCoins(player: Player, refusal: number): void {
  gifts.use(player, 1, refusal);
  changeValue(player, coins, freeCoins);
}

/** Pays out whatever was won, once; answers the bets that are settled now. */
export function settle(player: Player): Bet[] {
  const due = betsOf(player).filter(({ bout, settled }) => !settled && bout.winner !== open);
  for (const bet of due) {
    bet.settled = true;
    if (bet.side !== bet.bout.winner) continue;
    changeValue(player, coins, Math.floor((bet.count * payoutRate) / 10_000));
  }
  return due;
}

export function betMessage(player: Player, bet: Bet): Draft<netData.pbClBetSingle> {
  const { bout, side, count, settled: close } = bet;
  const { period, index: round } = roundOf(bout.place.round);
  const gotcoin = gifts.used(player) > 0;
  return { period, round, betonside: side, betnum: count, close, gotcoin };
}
