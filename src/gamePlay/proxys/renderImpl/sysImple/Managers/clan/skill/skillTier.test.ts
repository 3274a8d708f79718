import { expect, test } from 'vitest';
import { skillTier, talentTier } from './skillTier';

test.each([
  ['nothing lit', 0, true, [1, 0, 0]],
  ['a tier begun', 4, true, [1, 4, 4]],
  ['a full tier gives way to the next', 6, true, [2, 0, 0]],
  ['the last node', 59, true, [10, 5, 5]],
  ['the end of the line', 60, false, [10, 6, -1]],
])('%s', (_name, order, goesOn, shown) => {
  const { tier, lit, next } = skillTier(order, goesOn);
  expect([tier, lit, next]).toEqual(shown);
});

test('talents that take 30 nodes begin with the sixth tier', () => {
  expect([talentTier(30), talentTier(29)]).toEqual([6, 5]);
});
