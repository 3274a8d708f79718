import { expect, test } from 'vitest';
import { Fund, inOrder } from './Fund';
import type { FundInfo } from './FundTpl';

/** Two grades with rewards for the levels 10 to 40 and 50 to 80. */
const rows = [10, 20, 30, 40, 50, 60, 70, 80].map((req, index) => {
  const [grade, order] = [index < 4 ? 1 : 2, (index % 4) + 1];
  return { index, type: 1, grade, order, req } as FundInfo;
});

const bought = (step: number, nawardlog = 0, todayget = 0) => ({
  type: 1,
  step,
  nawardlog,
  todayget,
});

const all = 0b11110;

test.each([
  { name: 'nothing bought', states: [], level: 30, shown: [10, 20, 30, 40], tip: false },
  {
    name: 'three of four reached',
    states: [bought(1)],
    level: 30,
    shown: [10, 20, 30, 40],
    tip: true,
  },
  {
    name: 'one taken',
    states: [bought(1, 0b10, 1)],
    level: 20,
    shown: [20, 30, 40, 10],
    tip: true,
  },
  {
    name: 'all reached were taken',
    states: [bought(1, 0b110)],
    level: 20,
    shown: [30, 40, 10, 20],
    tip: false,
  },
  {
    name: 'finished today',
    states: [bought(1, all, 1), bought(2)],
    level: 90,
    shown: [10, 20, 30, 40],
    tip: false,
  },
  {
    name: 'finished before',
    states: [bought(1, all), bought(2)],
    level: 50,
    shown: [50, 60, 70, 80],
    tip: true,
  },
  {
    name: 'all finished',
    states: [bought(1, all), bought(2, all)],
    level: 90,
    shown: [50, 60, 70, 80],
    tip: false,
  },
])('a fund, $name', ({ states, level, shown, tip }) => {
  const fund = new Fund(rows, states, level);
  expect(inOrder(fund.shown.rewards).map(({ row }) => row.req)).toEqual(shown);
  expect(fund.tip).toBe(tip);
});
