import { expect, test } from 'vitest';
import type { ChoicenessInfo } from './ChoicenessTpl';
import { bundleText, dailyOffer } from './dailyOffer';

const pack = (index: number, type: number, day: number, limit: number, prePrice = 0) =>
  ({ index, type, day, limit, prePrice }) as ChoicenessInfo;

/** A Wednesday at noon, wherever the test runs. */
const wednesday = new Date(2024, 2, 6, 12).getTime() / 1000;

test.each([
  [1, [11], 19],
  [3, [13], 39],
  [7, [], undefined],
  [8, [23], 29],
])('on day %i of a server', (day, singles, bundle) => {
  const rows = [
    pack(11, 1, 0, 1),
    pack(19, 1, 0, 1, 9),
    pack(13, 1, 2, 1),
    pack(39, 1, 2, 1, 9),
    pack(23, 2, 3, 1),
    pack(29, 2, 3, 1, 9),
    pack(24, 2, 4, 1),
  ];
  const offer = dailyOffer(rows, new Map(), day, wednesday);
  expect(offer.packs.map(({ index }) => index)).toEqual(singles);
  expect(offer.bundle?.index).toBe(bundle);
});

test.each([
  [[3, 5], 1, '限购2次'],
  [[3, 5], 3, ''],
  [[20, 30], 1, '限购10次'],
])('packs for %j purchases, all together for %i', (limits, limit, text) => {
  const singles = limits.map((one, index) => pack(index, 1, 0, one));
  const rows = [...singles, pack(9, 1, 0, limit, 9)];
  expect(bundleText(dailyOffer(rows, new Map([[0, 1]]), 1, wednesday))).toBe(text);
});
