import { expect, test } from 'vitest';
import { endedWell, pointsOf, resultOf } from './fightLog';
import { seasonDates } from './season';

test.each([
  [0, 12, '【进攻胜利】', true, '积分+12'],
  [1, 0, '【进攻失败】', false, '积分不变'],
  [2, 0, '【防守成功】', true, '积分不变'],
  [3, -9, '【防守失败】', false, '积分-9'],
  [7, 1, '', false, '积分+1'],
])('a fight with the result %i is told', (resulttype, changepoing, result, well, points) => {
  const log = { resulttype, changepoing } as netData.pbRaceFightLog;
  expect([resultOf(log), endedWell(log), pointsOf(log)]).toEqual([result, well, points]);
});

const date = (text: string) => Date.parse(text) / 1000;

test.each([
  ['2024-03-05T12:00:00', '2024-03-11T00:00:00', '3.4-3.11'],
  // The clocks of client and server are a second apart.
  ['2024-03-05T12:00:00', '2024-03-10T23:59:59', '3.4-3.11'],
  ['2024-12-31T08:30:00', '2025-01-06T00:00:00', '12.30-1.6'],
  ['2024-03-11T00:00:00', '2024-03-11T00:00:00', '赛季已结束'],
])('at %s a season that ends at %s has its dates', (now, end, dates) => {
  const late = 90;
  expect(seasonDates(date(end) - date(now) - late, date(now))).toBe(dates);
});
