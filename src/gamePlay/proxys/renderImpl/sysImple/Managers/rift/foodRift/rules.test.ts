/*
 * Checks two plain rule sets of this mode without a screen: the order in which kill rewards are
 * listed, and how a party is filled from cards. Both are compared by ids alone.
 */
import { expect, test } from 'vitest';
import type { Card } from '../../card/cardBase/Card';
import { killingRewards } from './killingRewards';
import { byPower, PartyChoice } from './PartyChoice';

/**
 * Ids come unsorted on purpose: bits of `taken` count from the sorted order, so 0b10 means id 1.
 */
const rows = [3, 1, 2].map((id) => ({ id, reqNum: 10 * id, desc: '', rwdInfo: '' }));

test.each([
  { killed: 25, taken: 0b0, order: [1, 2, 3] },
  { killed: 25, taken: 0b10, order: [2, 3, 1] },
  { killed: 25, taken: 0b110, order: [3, 2, 1] },
  { killed: 0, taken: 0b1, order: [1, 2, 3] },
])('rewards for $killed kills when $taken was taken', ({ killed, taken, order }) => {
  expect(killingRewards(rows, killed, taken).map(({ tpl }) => tpl.id)).toEqual(order);
});

const hero = (OnlyID: number, Sign: number, Cp: number, CardID = OnlyID) =>
  ({ OnlyID, Sign, Cp, CardID }) as Card;

const placesOf = (choice: PartyChoice) => choice.places.map((card) => card?.OnlyID ?? 0);

test('the strongest go, each in one version, and whoever joins takes the free place', () => {
  const heroes = [
    [1, 1, 500],
    [2, 2, 900, 12],
    [3, 2, 900, 7],
    [4, 3, 100],
    [5, 4, 300],
    [6, 5, 200],
    [7, 6, 50],
  ].map((values) => hero(...(values as [number, number, number, number?])));
  const choice = new PartyChoice();
  choice.fill(byPower(heroes));
  // Heroes 2 and 3 share Sign 2 and Cp 900; the one with CardID 7 gets the place.
  expect(placesOf(choice)).toEqual([3, 1, 5, 6, 4]);
  choice.add(heroes[6]!);
  // With five places taken, adding changes nothing.
  expect(placesOf(choice)).toEqual([3, 1, 5, 6, 4]);
  choice.remove(heroes[0]!);
  choice.add(heroes[6]!);
  expect(placesOf(choice)).toEqual([3, 7, 5, 6, 4]);
  expect([choice.hasTwin(heroes[1]!), choice.hasTwin(heroes[2]!)]).toEqual([true, false]);
});
