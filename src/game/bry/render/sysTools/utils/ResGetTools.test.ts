/*
 * A recording maker stands in for the avatar side, so the tests see both where effects are placed
 * and which requests reach the maker.
 */
import { expect, test } from 'vitest';
import { Box } from '#engine';
import { ResGetTools } from './ResGetTools';

let made: unknown[][] = [];
ResGetTools.effects = {
  getEffect: (...args) => note(args),
  getSkEffect: (...args) => note(args),
  holdEffect: () => {},
};

function note(args: unknown[]): Box {
  made.push(args);
  return new Box();
}

/**
 * Odd sizes show the rounding down: 101 >> 1 is 50 and 51 >> 1 is 25.
 */
const box = new Box().size(101, 51);

test('an effect stands in the middle; no id, no effect', () => {
  const effect = ResGetTools.playEffect(box, 40000);
  expect([effect?.x, effect?.y, effect?.parent]).toEqual([50, 25, box]);
  expect(ResGetTools.playSkEffect(box, '7', 'run', true, 5, false)?.x).toBe(0);
  for (const none of ['', '0', 0, Number.NaN, null, undefined]) {
    expect(ResGetTools.playEffect(box, none)).toBeNull();
  }
  // Just the two real ids arrive; the empty ones are turned away before the maker is asked.
  expect(made).toEqual([
    [40000, 'start', false, 0],
    ['7', 'run', true, 5],
  ]);
});

test('a target has one highlight, shown and hidden', () => {
  // The list is shared by the tests, so the earlier requests have to go first.
  made = [];
  const target = new Box();
  expect(ResGetTools.showTipOperEff(target, false)).toBeNull();
  const effect = ResGetTools.addCPBgEff(target);
  expect(ResGetTools.showTipOperEff(target, false)).toBe(effect);
  expect(target.numChildren).toBe(0);
  // A highlight that exists is shown again, and the other id is ignored.
  expect(ResGetTools.showTipOperEff(target, true, 'another')).toBe(effect);
  expect(target.children).toEqual([effect]);
  expect(made).toEqual([['40038', 'start', true, 0]]);
});
