import { expect, test } from 'vitest';
import { Calendar } from './Calendar';

const hour = 3600;
const at = (text: string) => Date.parse(text) / 1000;

const utc = new Calendar(() => 0);

/** Clocks go an hour ahead on 8 March 2026 at 2 in the morning. */
const summer = new Calendar((second) => (second < at('2026-03-08T07:00Z') ? -5 : -4) * hour);

test.each([
  // zone, instant, weekday, month, day, days in it, hours to midnight, hours to Monday
  ['utc', utc, '2026-12-31T23:00Z', 4, 12, 31, 31, 1, 73],
  ['China', Calendar.server, '2026-12-31T23:00Z', 5, 1, 1, 31, 17, 65],
  ['China, when Monday begins', Calendar.server, '2026-12-27T16:00Z', 1, 12, 28, 31, 24, 168],
  ['a Sunday', utc, '2024-02-25T12:00Z', 0, 2, 25, 29, 12, 12],
  ['a year without a leap day', utc, '2100-02-28T00:00Z', 0, 2, 28, 28, 24, 24],
  ['the short day of a new summer', summer, '2026-03-08T05:00Z', 0, 3, 8, 31, 23, 23],
])('%s', (_, calendar, instant, weekday, month, day, days, toMidnight, toMonday) => {
  const second = at(instant);
  expect([
    calendar.weekday(second),
    calendar.month(second),
    calendar.dayOfMonth(second),
    calendar.daysInMonth(second),
    calendar.secondsToMidnight(second) / hour,
    calendar.secondsToMonday(second) / hour,
  ]).toEqual([weekday, month, day, days, toMidnight, toMonday]);
});

test('a stretch of thirty days ends with its last day', () => {
  const second = Calendar.server.beginOf(30 * 700) + hour;
  expect(Calendar.server.secondsToNext(second, 30)).toBe(30 * 24 * hour - hour);
});
