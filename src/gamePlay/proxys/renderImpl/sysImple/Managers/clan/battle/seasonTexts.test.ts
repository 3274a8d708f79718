import { expect, test } from 'vitest';
import type { CBStageInfo } from './CBStageTpl';
import { restText, seasonTexts, stageOf, streakText, winRate } from './seasonTexts';

const [begin, end] = [1_000_000, 2_000_000];

const summary = (changes: Partial<netData.stReturnClanBattleUI>) => ({
  dwVal: 0,
  nNum: 0,
  nWin: 0,
  nWins: 0,
  nSeason: 4,
  nSeasonBegin: begin,
  nSeasonEnd: end,
  szDstClanName: '',
  onlyid: 0,
  clanId: 0,
  rankId: 0,
  bOpen: true,
  ...changes,
});

test.each([
  [end - 86_400, '距离赛季结算剩余1天'],
  [end - 86_399, '距离赛季结算剩余23小时'],
  [end - 3600, '距离赛季结算剩余1小时'],
  [end - 3599, '距离赛季结算剩余59分钟59秒'],
  [begin, '距离赛季结算剩余11天'],
  [begin - 1, '新赛季尚未开始'],
  [end, '新赛季尚未开始'],
])('at %i the season says %s', (now, text) => {
  expect(restText(summary({}), now)).toBe(text);
});

test.each([
  ['轮空', {}, begin],
  ['听雨阁', { szDstClanName: '听雨阁' }, begin],
  ['尚未匹配', { szDstClanName: '听雨阁', bOpen: false }, begin],
  ['尚未匹配', { szDstClanName: '听雨阁' }, end],
])('the opponent is told as %s', (foe, changes, now) => {
  expect(seasonTexts(summary(changes), now).foe).toBe(`本轮对手：${foe}`);
});

test.each([
  [{ nNum: 0 }, '暂无'],
  [{ nNum: 3, nWin: 2 }, '66.7%'],
])('%o is a rate of %s', (changes, rate) => {
  expect(winRate(summary(changes))).toBe(rate);
});

test('one victory is no streak', () => {
  expect([1, 2].map((nWins) => streakText(summary({ nWins })))).toEqual(['无', '连胜2场']);
});

test('points belong to the stage that begins with them, and to the first where none has them', () => {
  const stages = [
    [10, 100],
    [100, 200],
  ].map((scoreSec, index) => ({ id: index + 1, scoreSec }) as CBStageInfo);
  const found = [0, 99, 100, 200].map((points) => stageOf(stages, points)?.id);
  expect(found).toEqual([1, 1, 2, 1]);
});
