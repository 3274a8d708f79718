import { expect, test } from 'vitest';
import type { DayChargeInfo } from './DayChargeTpl';
import { tierState, tiersOf } from './dayTiers';
import type { LuxuryChargeInfo } from './LuxuryChargeTpl';
import { LuxuryTier } from './LuxuryTier';

const wednesday = new Date(2024, 2, 6, 12).getTime() / 1000;

test.each([
  { day: 1, tier: 'first 0' },
  { day: 7, tier: 'first 6' },
  { day: 8, tier: 'week 3' },
  { day: 400, tier: 'week 3' },
])('day $day of a server has the tiers $tier', ({ day, tier }) => {
  const rows = [0, 1, 2, 3, 4, 5, 6].flatMap((time) => [
    { type: 1, time, word: `first ${time}` },
    { type: 2, time, word: `week ${time}` },
  ]);
  const chosen = tiersOf(rows as DayChargeInfo[], day, wednesday);
  expect(chosen.map(({ word }) => word)).toEqual([tier]);
});

test.each([
  { today: 59, log: 0, state: { missing: 1, taken: false, ready: false } },
  { today: 60, log: 0, state: { missing: 0, taken: false, ready: true } },
  { today: 900, log: 0b1000, state: { missing: 0, taken: true, ready: false } },
])('a tier for 60 with $today recharged: $state', ({ today, log, state }) => {
  expect(tierState({ yb: 60, gear: 3 } as DayChargeInfo, today, log)).toEqual(state);
});

test.each([
  { name: 'too little recharged', real: 979, days: 0, log: 0, ready: false, next: 1 },
  { name: 'one day of three to take', real: 980, days: 3, log: 0b110, ready: true, next: 3 },
  { name: 'all taken so far', real: 980, days: 3, log: 0b1110, ready: false, next: 1 },
  { name: 'more days than rewards', real: 980, days: 90, log: 0b11111110, ready: false, next: 8 },
])('a tier of seven days, $name', ({ real, days, log, ready, next }) => {
  const rows = Array.from({ length: 7 }, () => ({}) as LuxuryChargeInfo);
  const state = { needyb: 980, realyb: real, logindays: days, bitlog: log };
  const tier = new LuxuryTier(rows, state);
  expect([tier.isReady, tier.nextDay, tier.isFinished]).toEqual([ready, next, log === 254]);
});
