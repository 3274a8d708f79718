/*
 * Each row holds a progress, the outcome of one fight and the progress expected after it, so a
 * case is added as a row.
 */
import { expect, test } from 'vitest';
import { afterFight } from './progress';

/**
 * Buffer and series are zero unless a row names them. As toEqual compares everything, at(2, 100)
 * after a won series also demands that its fights and wins were reset.
 */
const at = (tier: number, points: number, buffer = 0, fights = 0, wins = 0) => ({
  tier,
  points,
  buffer,
  series: { fights, wins },
});

// Tiers 1 to 3 are full at 100, 200 and 350 points, the last one, 10, begins at 1700.
test.each([
  ['a win brings points and buffer', at(1, 10), true, at(1, 35, 5)],
  ['a full tier takes no more', at(1, 90), true, at(1, 100, 5)],
  ['the last tier has no end', at(10, 2000, 30), true, at(10, 2025, 30)],
  ['the buffer is lost first', at(2, 150, 30), false, at(2, 150, 10)],
  ['a defeat can cost the tier', at(2, 105), false, at(1, 85)],
  ['nobody falls below nothing', at(1, 5), false, at(1, 0)],
  ['a series of one win', at(1, 100), true, at(2, 100)],
  ['its second chance', at(1, 100), false, at(1, 100, 0, 1, 0)],
  ['both are lost', at(1, 100, 0, 1, 0), false, at(1, 70)],
  ['one of two wins', at(3, 350), true, at(3, 350, 0, 1, 1)],
  ['the second win ends it', at(3, 350, 0, 2, 1), true, at(4, 350)],
])('%s', (_what, before, won, after) => {
  expect(afterFight(before, won)).toEqual(after);
});
