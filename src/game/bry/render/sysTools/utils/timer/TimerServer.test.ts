/*
 * Drives `TimerServer` by hand: `pass` moves the engine's clock and calls `update`, and the
 * listener made by `timer` writes each value with its text into `told`. The expected lists
 * therefore prove when a timer speaks as well as what it says. Timers run in a set that all tests
 * share, so a test stops those that would go on by themselves.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { clock } from '#engine';
import { TimerServer } from './TimerServer';

let told: unknown[] = [];

function timer(mode: number, format = '[ss]'): TimerServer {
  const server = new TimerServer(mode, true, format);
  server.timerListener = (value: number, text) => told.push(`${value} ${text}`);
  return server;
}

/** Lets time pass as the client does: a pass over all timers every 30 ms. */
function pass(ms: number): void {
  // Time moves in whole steps, so a length that is no multiple of 30 is rounded up: 100 would pass
  // 120 ms.
  for (let left = ms; left > 0; left -= 30) {
    clock.advance(30);
    TimerServer.update();
  }
}

beforeEach(() => {
  told = [];
});

describe('a count-down', () => {
  test('tells the rest at once, then about twice a second, then 0, and ends', () => {
    const server = timer(0);
    server.startCount(1000);
    // With an interval of 480 the checks that count come at 480, 960 and 1440 ms. They leave 520,
    // 40 and -440; the last is told as 0 and stops the timer.
    pass(1500);
    expect(told).toEqual(['1000 01', '520 00', '40 00', '0 00']);
    expect(server.running).toBe(false);
  });

  test('begins after its delay with the full time', () => {
    const server = timer(0);
    server.startCount(900, 2000);
    // At 1920 ms the rest would be 900 + 80 = 980, more than the full time, so nothing is told.
    // The next check, at 2400 ms, is 400 ms into the count and tells 500.
    pass(1980);
    expect(told).toEqual([]);
    pass(480);
    expect(told).toEqual(['500 00']);
    server.stopCount();
  });

  test('that is over before it begins says nothing; one at exactly 0 says so twice', () => {
    const late = timer(0);
    // A rest below 0 stops the timer, and the 0 made of it is still more than the -1 to count
    // from, so it is not told.
    late.startCount(-1);
    expect([told, late.running]).toEqual([[], false]);
    const server = timer(0);
    server.startCount(480);
    // A rest of exactly 0 is told but does not stop the timer; only the next check, at -480, does.
    pass(480);
    expect([told.at(-1), server.running]).toEqual(['0 00', true]);
    pass(480);
    expect([told, server.running]).toEqual([['480 00', '0 00', '0 00'], false]);
  });
});

test('a count-up begins at its value and never ends; a new start restarts it', () => {
  const server = timer(1);
  // An interval of 100 ends between two passes, so the values come after 120 and 240 ms.
  server.startCount(5000, 0, 100);
  pass(240);
  server.startCount(7000, 0, 100);
  server.stopCount();
  pass(300);
  expect(told).toEqual(['5000 05', '5120 05', '5240 05', '7000 07']);
});

test('a clock tells the date of the device', () => {
  // Only `Date` is faked. It stands still, so the `new Date()` expected below equals the one that
  // the listener got. Month 2 is March.
  vi.useFakeTimers({ now: new Date(2024, 2, 5, 9, 7, 2), toFake: ['Date'] });
  const server = new TimerServer(2);
  const listener = vi.fn();
  server.timerListener = listener;
  server.startCount();
  server.stopCount();
  expect(listener.mock.calls).toEqual([[new Date(), '2024年3月5日 09:07:02']]);
  vi.useRealTimers();
});

test('timers that a listener stops or starts do not disturb the others', () => {
  const [first, second, third] = [timer(1, ''), timer(1, ''), timer(1, '')];
  for (const server of [first, second]) server.startCount();
  first.timerListener = () => {
    // The first timer leaves the set and the third joins it during the walk. The third tells its 3
    // at once and is silent when the same walk reaches it, and the error must not keep the second
    // from its 480.
    first.stopCount();
    third.startCount(3);
    throw new Error('a broken screen');
  };
  vi.spyOn(console, 'error').mockImplementation(() => {});
  told = [];
  pass(480);
  expect(told).toEqual(['3 ', '480 ']);
  for (const server of [second, third]) server.stopCount();
});

// 90,061,000 ms are a day, an hour, a minute and a second: `[hh]` gives the hour within the day,
// 01, while `[hour]` counts all 25. `[dd]` is a day of the month even here, so 0 ms gives 1.
test.each([
  ['[hh]:[mm]:[ss]', 90_061_000, '01:01:01'],
  ['[hour]:[mm]:[ss]', 90_061_000, '25:01:01'],
  ['[day]天[hh]小时', 90_061_000, '1天01小时'],
  ['[minute]/[h]/[m]/[s] [ss][ss]', 3_661_000, '61/1/1/1 0101'],
  ['[dd]', 0, '1'],
])('as a duration "%s" of %i reads %s', (format, ms, text) => {
  expect(TimerServer.formatByMiniSec(format, ms, true)).toBe(text);
});

test('dates are shown in the time of the device', () => {
  // The expected 08 holds where the device's zone is eight hours ahead of UTC.
  expect(TimerServer.formatByMiniSec('[yy]-[momo]-[dd] [hh]', 0)).toBe('1970-1-1 08');
});

// Only the largest unit is shown, rounded down: 183,600,000 ms are 51 hours and read as 2 days.
// The colour turns red just below 60,000.
test.each([
  [183_600_000, '2天', '#50bc83'],
  [7_200_000, '02小时', '#50bc83'],
  [90_000, '01分钟', '#50bc83'],
  [59_999, '59秒', '#fa5050'],
  [5000, '05秒', '#fa5050'],
  [0, '', ''],
])('%i ms left are "%s" in %s', (ms, text, color) => {
  expect([TimerServer.getDownStrBySec(ms), TimerServer.getDownColor(ms)]).toEqual([text, color]);
});
