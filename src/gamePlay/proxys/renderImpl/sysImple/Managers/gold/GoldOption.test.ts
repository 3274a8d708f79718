/*
 * Checks the gold, uses and price of an option, and the time to the next refresh. Expected values
 * follow from fixed prices and a midnight taken from Calendar, so no real clock is involved.
 */
import { expect, test } from 'vitest';
import { Calendar } from '#src/game/bry/render/sysTools/utils/timer/Calendar';
import { nextRefresh, optionOf, priceOf } from './GoldOption';
import type { GoldInfo } from './GoldTpl';

const hour = 3600;

const row = (prices: number[]): GoldInfo => ({
  id: 1,
  type: 1,
  times: 60,
  buy: 3,
  extraCount: 2,
  cost: prices.map((value) => ({ type: 2, value })),
});

const standing = { perMinute: 100, bonus: 2000, eventRuns: false, used: 1 };

// The first case gives 60 * 100 * 12000 / 10000 = 7200 gold. Of 3 uses 2 are left, so the price at
// index 1 is 200. The event raises the uses to 5; with 4 left the index would be -1 and is held at
// 0.
test.each([
  // standing, gold, uses left, next price
  [standing, 7200, 2, 200],
  [{ ...standing, eventRuns: true }, 7200, 4, 100],
  [{ ...standing, used: 2 }, 7200, 1, 300],
  [{ ...standing, used: 9, perMinute: 0 }, 0, 0, 300],
])('%o gives %i gold, %i times, for %i', (now, gold, time, price) => {
  const option = optionOf(row([100, 200, 300]), now);
  expect([option.gold, option.time, priceOf(option)]).toEqual([gold, time, price]);
  expect(priceOf(optionOf(row([]), now))).toBeUndefined();
  // Some options get nothing from the event.
  const plain = { ...row([]), extraCount: 0 };
  expect(optionOf(plain, now).time).toBe(Math.max(0, 3 - now.used));
});

// At 12 the refresh 12 hours before midnight is due this very second and no longer counts, so the
// one 6 hours before midnight is next.
test.each([
  [11, 1],
  [12, 6],
  [13, 5],
  [20, 4],
  [0, 12],
])('at %i the next refresh is %i hours away', (time, hours) => {
  const midnight = Calendar.beginOf(20_000);
  const before = [6 * hour, 12 * hour];
  expect(nextRefresh(midnight + time * hour, before)).toBe(hours * hour);
});
