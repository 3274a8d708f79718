/*
 * Checks the wall-clock arithmetic of `Calendar`. The instants are written in UTC, eight hours
 * behind the wall, so 23:00 on 31 December is already 07:00 on 1 January, with 17 hours left to
 * midnight.
 */
import { expect, test } from 'vitest';
import { Calendar } from './Calendar';

const hour = 3600;
const at = (text: string) => Date.parse(text) / 1000;

test.each([
  // instant, weekday, month, day, days in it, hours to midnight, hours to Monday
  ['the new year has begun in China', '2026-12-31T23:00Z', 5, 1, 1, 31, 17, 65],
  ['a Monday just begins', '2026-12-27T16:00Z', 1, 12, 28, 31, 24, 168],
  ['a Sunday', '2024-02-25T04:00Z', 0, 2, 25, 29, 12, 12],
  ['a year without a leap day', '2100-02-27T16:00Z', 0, 2, 28, 28, 24, 24],
])('%s', (_, instant, weekday, month, day, days, toMidnight, toMonday) => {
  const second = at(instant);
  expect([
    Calendar.weekday(second),
    Calendar.month(second),
    Calendar.dayOfMonth(second),
    Calendar.daysInMonth(second),
    Calendar.secondsToMidnight(second) / hour,
    Calendar.secondsToMonday(second) / hour,
  ]).toEqual([weekday, month, day, days, toMidnight, toMonday]);
});

test('a stretch of thirty days ends with its last day', () => {
  // Day 21000 begins the stretch with number 700, counted from day 0. One hour of its 720 is gone,
  // so 719 must be left.
  const second = Calendar.beginOf(30 * 700) + hour;
  expect(Calendar.secondsToNext(second, 30)).toBe(30 * 24 * hour - hour);
});
