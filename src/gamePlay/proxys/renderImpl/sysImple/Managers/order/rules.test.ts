import { expect, test } from 'vitest';
import { chooseCrew, lackingIn } from './crew';
import { byStage, isCollectable, type OrderEntry, speedUpPrice, stageOf } from './OrderEntry';

test.each([
  [3599, 100],
  [3600, 150],
  [9000, 200],
])('%i seconds cost %i ingots', (rest, price) => expect(speedUpPrice(rest)).toBe(price));

test('what has arrived stands first, then what nobody has taken, each by its quality', () => {
  const now = 1000;
  const order = (id: number, quality: number, nSec: number, nState: number) =>
    ({ tpl: { id, quality }, order: stageOf({ nSec, nState }, now) }) as OrderEntry;
  const all = [order(1, 5, 1001, 1), order(2, 0, 0, 0), order(3, 3, 0, 0), order(4, 0, 1000, 1)];
  expect(all.sort(byStage).map(({ tpl }) => tpl.id)).toEqual([4, 3, 2, 1]);
  expect([1000, 999].map((nSec) => isCollectable({ nSec, nState: 1 }, now))).toEqual([false, true]);
});

const hero = (Camp: number, Star: number) => ({ Camp, Star });
const weak = hero(0, 3);
const good = hero(0, 5);
const best = hero(0, 9);
const other = hero(1, 6);

test.each([
  ['nobody', [], { camps: [0, 1], star: 5 }, [good, other]],
  ['a weak hero counts for nothing', [weak], { camps: [0, 1], star: 5 }, [good, other]],
  ['one camp is there', [best], { camps: [1], star: 0 }, [other]],
  ['all are there', [good, other], { camps: [], star: 0 }, []],
])('a crew of an order: %s', (_name, crew, lacking, chosen) => {
  const needed = { reqQua: 5, reqType: [0, 1] };
  expect(lackingIn(needed, crew)).toEqual(lacking);
  expect(chooseCrew(lacking, 5, [best, weak, other, good])).toEqual(chosen);
});

test('without a camp the weakest hero with enough stars goes', () => {
  expect(chooseCrew({ camps: [], star: 5 }, 5, [best, weak, good])).toEqual([good]);
});
