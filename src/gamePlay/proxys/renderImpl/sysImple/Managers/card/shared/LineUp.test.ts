import { describe, expect, test } from 'vitest';
import type { Card } from '../cardBase/Card';
import { LineUp, newSlots } from './LineUp';

/** Heroes by their ids: sign, power and job. Of 1 and 9 there is one sign. */
const cards = new Map(
  [
    [1, 1, 500, 2],
    [2, 2, 400, 0],
    [3, 3, 300, 3],
    [4, 4, 200, 1],
    [5, 5, 100, 0],
    [6, 6, 90, 1],
    [7, 7, 80, 2],
    [9, 1, 450, 0],
  ].map(([OnlyID = 0, Sign, Cp, job]) => [
    OnlyID,
    { OnlyID, Sign, Cp, job, playerOnlyID: 0, Data: {} } as Card,
  ]),
);

const lineUpOf = (...ids: number[]) => {
  const slots = newSlots();
  ids.forEach((cardonlyid, postype) => {
    if (cardonlyid) slots[postype] = { cardonlyid, belongtype: 0, postype };
  });
  return new LineUp(0, slots, (id) => cards.get(id) ?? null);
};

/** The heroes by their places; the records agree about them. */
const placesOf = ({ slots }: LineUp) =>
  slots.map((unit, slot) => {
    if (unit) expect(unit.postype).toBe(slot);
    return unit?.cardonlyid ?? 0;
  });

describe('a team that is put together', () => {
  test.each<[string, number[], (team: LineUp) => unknown, unknown, number[]]>([
    [
      'takes a hero on its first free place',
      [1, 0, 3],
      (team) => team.add(cards.get(2)!),
      1,
      [1, 2, 3, 0, 0, 0],
    ],
    [
      'takes no seventh',
      [1, 2, 3, 4, 5, 6],
      (team) => team.add(cards.get(7)!),
      -1,
      [1, 2, 3, 4, 5, 6],
    ],
    ['lets a hero go', [1, 2, 3], (team) => team.remove(2), 1, [1, 0, 3, 0, 0, 0]],
    ['does not miss a stranger', [1], (team) => team.remove(2), -1, [1, 0, 0, 0, 0, 0]],
    [
      'lets two heroes change places',
      [1, 2],
      (team) => team.swap(0, 1),
      undefined,
      [2, 1, 0, 0, 0, 0],
    ],
    ['lets a hero step aside', [1, 2], (team) => team.swap(0, 5), undefined, [0, 2, 0, 0, 0, 1]],
    ['forgets heroes who are gone', [1, 77, 2], (team) => team.signs, [1, 2], [1, 0, 2, 0, 0, 0]],
  ])('%s', (_name, before, change, answer, after) => {
    const team = lineUpOf(...before);
    expect(change(team)).toEqual(answer);
    expect(placesOf(team)).toEqual(after);
  });

  test.each([
    ['the best six, by their jobs', [], [2, 5, 4, 6, 1, 3]],
    ['only free places', [0, 7, 0, 6], [2, 7, 5, 6, 4, 1]],
    ['no second one of a kind', [9], [9, 2, 5, 4, 6, 3]],
  ])('fills up with %s', (_name, before, after) => {
    const team = lineUpOf(...before);
    team.fill([...cards.values()]);
    expect(placesOf(team)).toEqual(after);
  });

  test('of eight heroes of three signs it takes three', () => {
    const team = lineUpOf();
    team.fill([1, 9, 2, 2, 3, 3, 1, 9].map((id) => cards.get(id)!));
    expect(placesOf(team)).toEqual([2, 1, 3, 0, 0, 0]);
  });
});
