import { describe, expect, test } from 'vitest';
import { ScreenBench } from '#tests/ScreenBench';
import { movedBy, ownChange, rivalChange } from './placeChanges';

// It has the global constants: the ladder has 500 places.
new ScreenBench();

describe('the result of a fight shows the own place', () => {
  test.each([
    ['for the first time', -1, 9, true, 10, '(+491)'],
    ['that was won', 9, 4, true, 5, '(+5)'],
    ['that stays', 9, 9, false, 10, ''],
    ['although the fight was lost', 7, 5, false, 6, '(-2)'],
    ['that is still to come', -1, -1, false, '暂无', ''],
    ['that was lost meanwhile', 4, -1, true, 5, ''],
  ])('%s', (_, before, after, won, place, change) => {
    expect(ownChange(before, after, won)).toEqual({ place, change });
  });
});

describe('and that of the rival', () => {
  test.each([
    ['pushed down', 3, 4, 5, '(-1)'],
    ['pushed off the ladder', 499, -1, '暂无', '(-1)'],
    ['who has risen meanwhile', 4, 2, 3, '(+2)'],
    ['who is new', -1, 499, 500, '(+1)'],
    ['who has not moved', 3, 3, 4, ''],
    ['who was never there', -1, -1, '暂无', ''],
  ])('%s', (_, before, after, place, change) => {
    expect(rivalChange(before, after)).toEqual({ place, change });
  });
});

test.each([
  [-1, 9, -491],
  [4, -1, 496],
  [7, 5, -2],
  [3, 3, 0],
  [-1, -1, 0],
])('a report tells of a way from %i to %i', (rankbefore, rank, moved) => {
  const side = { rank, rankbefore } as netData.pbSimpleRecPlayerInfo;
  expect(movedBy(side)).toBe(moved);
});
