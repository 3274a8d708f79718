import { describe, expect, test } from 'vitest';
import { activationOf } from './monthCard/activationOf';
import type { MonthCardInfo } from './monthCard/MonthCardTpl';
import { hasReward, stateOf } from './signin/SignDay';

const bits = (...days: number[]) => days.reduce((sum, day) => sum + 2 ** day, 0);

const calendar = (days: number, taken = 0, recharged = 0, rechargeTaken = 0) => ({
  monthlogindays: days,
  signinprizelog: taken,
  signinrechargelog: recharged,
  signinrechargeprizelog: rechargeTaken,
});

describe('the calendar', () => {
  const nothing = null;
  test.each([
    // calendar, day, first and second reward: can be had, was taken
    ['before the server has told', nothing, 1, '0000'],
    ['a day that has come', calendar(3), 3, '1000'],
    ['a day to come', calendar(3), 4, '0000'],
    ['today, signed, without a recharge', calendar(3, bits(3)), 3, '1100'],
    ['an earlier day like it is done', calendar(3, bits(2)), 2, '1101'],
    ['a recharge opens the second reward', calendar(3, bits(2), bits(2)), 2, '1110'],
    ['which is then taken', calendar(3, bits(2), bits(2), bits(2)), 2, '1111'],
    ['day 31', calendar(31, bits(31), bits(31)), 31, '1110'],
  ])('%s', (_, info, day, expected) => {
    const { canGet1, hasGet1, canGet2, hasGet2 } = stateOf(day, info);
    expect([canGet1, hasGet1, canGet2, hasGet2].map(Number).join('')).toBe(expected);
  });

  const all = 2 ** 32 - 2;
  test.each([
    ['before the server has told', nothing, false],
    ['a day not signed', calendar(2, bits(1)), true],
    ['all signed', calendar(2, bits(1, 2)), false],
    ['a recharge not rewarded', calendar(2, bits(1, 2), bits(1, 2), bits(1)), true],
    ['only day 31 left', calendar(31, all - bits(31)), true],
    ['a whole month', calendar(31, all, all, all), false],
  ])('has a dot or none: %s', (_, info, expected) => {
    expect(hasReward(info, 31)).toBe(expected);
  });
});

describe('a month card', () => {
  const rows = [1, 2].map((times) => ({ times })) as MonthCardInfo[];
  const card = (times: number, left: number, todayget = 0) => ({
    monthcardtype: 3,
    times,
    left,
    todayget,
  });
  test.each([
    // what the server told, number of the row, active, can be renewed
    ['never bought', undefined, 1, false, false],
    ['active', card(1, 30), 1, true, false],
    ['on its last day, taken', card(1, 0, 1), 1, true, false],
    ['over, with a row for the next time', card(1, 0), 2, false, true],
    ['over for the last time', card(2, 0), 2, false, false],
    ['bought more often than there are rows', card(5, 9), 2, true, false],
  ])('%s', (_, record, times, active, renewable) => {
    expect(activationOf(rows, record)).toEqual({ row: { times }, active, renewable });
  });
});
