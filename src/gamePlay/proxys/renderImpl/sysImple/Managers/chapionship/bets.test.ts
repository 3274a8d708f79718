import { expect, test } from 'vitest';
import { amountAt, outcomeOf, payout } from './bets';

test('the slider gives tenths of the coins, rounded down', () => {
  const amounts = (coins: number) => Array.from({ length: 11 }, (_, step) => amountAt(step, coins));
  expect(amounts(5)).toEqual([0, 0, 1, 1, 2, 2, 3, 3, 4, 4, 5]);
  expect(amounts(0).every((amount) => amount === 0)).toBe(true);
  expect(payout(3, 15_000)).toBe(4);
});

test.each([
  [0, 0, '得到', 151],
  [0, 1, '失去', 101],
  [1, 1, '得到', 151],
  [1, 2, '投注', 101],
])('a bet on %i of a fight with result %i', (betonside, winside, state, count) => {
  const bet = { betinfo: { betnum: 101, betonside }, fightinfo: { winside } };
  expect(outcomeOf(bet as netData.pbClBetTotalSingle, 15_000)).toMatchObject({ state, count });
});
