import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { changeValue, wealthOf } from '../players/wealth';
import type { Draft } from '../protocol/Draft';
import { constantOf } from '../tables';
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
  /** The free coins were taken. */
  gotCoins: boolean;
  settled: boolean;
}

/** The latest first. */
const bets = new PlayerState<Bet[]>(() => []);

export const coinsOf = (player: Player): number => wealthOf(player, coins);
export const betsOf = (player: Player): readonly Bet[] => bets.of(player);

/** The player's bet on a fight; an empty one is made at the first call. */
export function betOn(player: Player, bout: Bout): Bet {
  const all = bets.of(player);
  const known = all.find((bet) => bet.bout === bout);
  if (known) return known;
  const bet = { bout, side: 0, count: 0, gotCoins: false, settled: false };
  all.unshift(bet);
  all.splice(mostKept);
  return bet;
}

export function place(player: Player, bet: Bet, side: number, count: number): void {
  Object.assign(bet, { side, count });
  changeValue(player, coins, -count);
}

export function takeFreeCoins(player: Player, bet: Bet): void {
  bet.gotCoins = true;
  changeValue(player, coins, freeCoins);
}

/** Pays out whatever was won, once; answers the bets that are settled now. */
export function settle(player: Player): Bet[] {
  const due = bets.of(player).filter(({ bout, count, settled }) => {
    return count > 0 && !settled && bout.winner !== open;
  });
  for (const bet of due) {
    bet.settled = true;
    if (bet.side !== bet.bout.winner) continue;
    changeValue(player, coins, Math.floor((bet.count * payoutRate) / 10_000));
  }
  return due;
}

export function betMessage({ bout, side, count, ...bet }: Bet): Draft<netData.pbClBetSingle> {
  const { period, index: round } = roundOf(bout.place.round);
  const { settled: close, gotCoins: gotcoin } = bet;
  return { period, round, betonside: side, betnum: count, close, gotcoin };
}
