/*
 * Checks the arithmetic of the tiers against the game's tables: points inside a tier, the
 * promotion series, the next reward and the matches that can be bought. The functions look their
 * rows up at each call, so the tables and both row types have to be registered before a test runs.
 */
import { expect, test } from 'vitest';
import { TplBase } from '#src/game/resource/pattern/resource/templates/TplBase';
import { useGameTables } from '#tests/gameTables';
import { KRBuyChlgTpl } from './KRBuyChlgTpl';
import { KRLevTpl } from './KRLevTpl';
import { mostPurchases, progressIn, rewardedTier, seriesText } from './tierProgress';

useGameTables();
TplBase.registerTpl('mydb_duanwei_tbl', KRLevTpl);
TplBase.registerTpl('mydb_duanweixiaohao_tbl', KRBuyChlgTpl);

const inSeries = (fights: number, wins: number) => `当前为升段状态，需${fights}场${wins}胜可升段`;

// Tiers 1 to 10 are full at 100, 200, 350, 500, 700 ... 2000 points.
test.each([
  { tier: 1, total: 0, points: 0, span: 100, next: '武者', series: '' },
  { tier: 1, total: 99, points: 99, span: 100, next: '武者', series: '' },
  { tier: 1, total: 100, points: 100, span: 100, next: '武者', series: inSeries(2, 1) },
  { tier: 3, total: 350, points: 150, span: 150, next: '豪侠', series: inSeries(3, 2) },
  { tier: 3, total: 350, fights: 1, points: 150, span: 150, next: '豪侠', series: inSeries(2, 2) },
  { tier: 10, total: 2600, points: 900, span: 300, next: undefined, series: '' },
  { tier: 99, total: 50, points: 50, span: 0, next: undefined, series: '' },
])('tier $tier with $total points', ({ tier, total, fights = 0, points, span, next, series }) => {
  // Tier 3 with 350 points: tier 2 is full at 200, so 150 lie inside the tier, and 150 fill it.
  // The series therefore shows, and one fight played turns 3 fights into 2. Tier 99 has no
  // neighbours in the table, so nothing is subtracted and the span is 0.
  const progress = progressIn(tier, total);
  expect(progress).toMatchObject({ points, span });
  expect(progress.next?.name).toBe(next);
  const summary = { dwIndex: tier, dwVal: total, nGradePlayNum: fights, nGradeWins: 0 };
  expect(seriesText(summary as netData.stReturnDuanweiMainUIData)).toBe(series);
});

// The search starts one above the claimed tier: 4 skips tier 5 and gives 6. After 10 no row
// follows, so 10 itself comes back.
test('the next tier with a reward is shown, and the last one when there is none', () => {
  const shown = [0, 2, 4, 9, 10].map((claimed) => rewardedTier(claimed)?.id);
  // Tiers 1 and 5 have none.
  expect(shown).toEqual([2, 3, 6, 10, 10]);
});

test('purchases follow the VIP level; one that no row names may buy all', () => {
  expect([0, 1, 3, 12].map(mostPurchases)).toEqual([2, 4, 10, 10]);
});
