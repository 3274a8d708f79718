/*
 * Checks single-bit reads on both sides of index 32, where `getBit` changes from shifting to
 * dividing, and the set, mask and count helpers.
 */
import { expect, test } from 'vitest';
import { BitTools } from './BitTools';

test.each([
  [5, 0, 1],
  [5, 1, 0],
  [-(2 ** 31), 31, 1],
  [2 ** 33, 33, 1],
  [2 ** 33, 0, 0],
  [2 ** 40 + 1, 40, 1],
  [2 ** 40 + 1, 0, 1],
  [2 ** 40 - 1, 40, 0],
])('of %i the bit %i is %i', (num, index, bit) => {
  expect(BitTools.getBit(num, index)).toBe(bit);
});

test('bits are set, cleared, compared and counted', () => {
  expect([BitTools.setBit(0, 31, 1), BitTools.setBit(6, 1, 0)]).toEqual([-(2 ** 31), 4]);
  expect([BitTools.isSet(12, 4), BitTools.isSet(12, 3)]).toEqual([true, false]);
  // -1 counts 32 bits because `getOneNum` first reads it as unsigned.
  expect([0, 2 ** 31 - 1, -1].map(BitTools.getOneNum)).toEqual([0, 31, 32]);
});
