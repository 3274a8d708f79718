/*
 * Checks both ways of filling a `RuneChoice`: all at once by `fill`, and one by one by `toggle`.
 * The recipes come from the rows of the real table, so a change of its data can make these tests
 * fail.
 */
import { describe, expect, test } from 'vitest';
import { TplBase } from '#src/game/resource/pattern/resource/templates/TplBase';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { fillTable } from '#tests/fillTable';
import { readRows } from '#tools/tables/readRows';
import type { Rune } from '../Rune/shared/Rune';
import { RuneChoice } from './RuneChoice';
import { RuneComTpl } from './RuneComTpl';

// `recipeOf` looks into this table, so it is filled before any test runs.
TplBase.registerTpl(TplType.FRUIT_COMP, RuneComTpl);
fillTable(TplType.FRUIT_COMP, ...readRows(TplType.FRUIT_COMP));

/** Runes of these qualities, numbered from 1. */
function runesOf(...qualities: number[]): Rune[] {
  // Only the fields that the choice reads are there; the cast hides that the rest is absent.
  return qualities.map((quality, index) => ({ onlyid: index + 1, tpl: { quality } }) as Rune);
}

const times = (count: number, quality: number) => Array.from({ length: count }, () => quality);

describe('at once', () => {
  test.each([
    ['the lowest quality that has enough', 3, [1, 1, 0, 1, 0, 1], [1, 2, 4]],
    ['the strongest two', 2, [3, 1, 1, 1, 3], [2, 3]],
    ['none, where no quality has enough', 5, [...times(4, 0), ...times(4, 1)], []],
    ['none of the highest quality, which becomes nothing better', 2, [4, 4, 4], []],
  ])('%s', (_, count, qualities, ids) => {
    // In the first case quality 0 has two runes, fewer than 3, so the first three of quality 1 are
    // taken and number 6 is left.
    const choice = new RuneChoice();
    expect(choice.fill(runesOf(...qualities), count)).toBe(ids.length > 0);
    expect(choice.runes.map(({ onlyid }) => onlyid)).toEqual(ids);
  });
});

test('one by one: five of one quality; what is taken out makes room', () => {
  const choice = new RuneChoice();
  const [first, ...others] = runesOf(...times(6, 0));
  expect([choice.toggle(first!), choice.recipe]).toEqual(['', undefined]);
  expect(choice.toggle({ onlyid: 9, tpl: { quality: 1 } } as Rune)).toBe('只能选择同品质');
  // The first rune is in already, so four more fit and the last is turned away.
  expect(others.map((rune) => choice.toggle(rune))).toEqual(['', '', '', '', '最多5个']);
  expect(choice.recipe).toMatchObject({ cnt: 5, quality: 0, rate: 10_000 });
  choice.toggle(first!);
  expect(choice.runes.map(({ onlyid }) => onlyid)).toEqual([2, 3, 4, 5]);
});
