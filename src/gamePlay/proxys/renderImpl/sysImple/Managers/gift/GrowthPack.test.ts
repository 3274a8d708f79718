/*
 * Checks which server states become live packs, and how a pack orders its parts and sets its dot.
 * The sample pack has four rows, of which nmaxorder opens three.
 */
import { expect, test } from 'vitest';
import type { GrowthGiftInfo } from './GrowthGiftTpl';
import { livePacks } from './GrowthPack';

const rows = [1, 2, 3, 4].map(
  (subIdx) => ({ serType: 7, subIdx, heroId: 110305 }) as GrowthGiftInfo,
);

const pack = { heroid: 7, endtime: 100, bitlog: 0, nmaxorder: 3, bitlogrecharge: 0 };

test('only packs that go on and that the tables know are live', () => {
  const states = [pack, { ...pack, heroid: 8 }, { ...pack, endtime: 50 }];
  // Pack 8 has no rows, and an end at 50 is not later than now.
  expect(livePacks(rows, states, 50).map(({ id, ends }) => [id, ends])).toEqual([[7, 100]]);
  expect(livePacks(rows, states, 100)).toEqual([]);
});

// Bits count from 0, so 0b10 marks part 1. Taken and bought, it goes last; 0b1110 without a
// purchase moves nothing but clears the dot.
test.each([
  { free: 0, paid: 0, order: [1, 2, 3, 4], dot: true },
  { free: 0b10, paid: 0b10, order: [2, 3, 4, 1], dot: true },
  { free: 0b1110, paid: 0, order: [1, 2, 3, 4], dot: false },
])('parts $order, dot $dot', ({ free, paid, order, dot }) => {
  const [live] = livePacks(rows, [{ ...pack, bitlog: free, bitlogrecharge: paid }], 0);
  expect(live!.parts.map(({ info }) => info.subIdx)).toEqual(order);
  expect(live!.parts.find(({ info }) => info.subIdx === 4)!.open).toBe(false);
  expect(live!.dot).toBe(dot);
});
