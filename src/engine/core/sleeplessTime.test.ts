import { expect, test, vi } from 'vitest';
import { sleeplessTime } from './sleeplessTime';

test('time goes on while a phone sleeps, not when its date is changed', () => {
  const [date, awake] = [vi.spyOn(Date, 'now'), vi.spyOn(performance, 'now')];
  const at = (dateNow: number, awakeNow: number) => {
    date.mockReturnValue(dateNow);
    awake.mockReturnValue(awakeNow);
  };
  at(5_000_000, 100);
  const time = sleeplessTime();
  const seen = [
    [5_000_020, 120],
    [5_040_040, 140],
    [5_040_060, 160],
    [91_440_080, 180],
    [5_040_100, 200],
  ].map(([dateNow, awakeNow]) => {
    at(dateNow!, awakeNow!);
    return time();
  });
  vi.restoreAllMocks();
  expect(seen).toEqual([120, 40_140, 40_160, 40_180, 40_200]);
});
