/*
 * Checks the rules for a hero's next level and for paying several levels with one tap, on two
 * small tables made here instead of the real ones. Small numbers let every limit be reached: tier,
 * star, task, money and the count per tap.
 */
import { expect, test, vi } from 'vitest';
import { TplBase } from '#src/game/resource/pattern/resource/templates/TplBase';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { Logger } from '#src/vemo/tools/log/Logger';
import { fillTable } from '#tests/fillTable';
import { CoinType } from '../../shop/CoinType';
import { CardLevTpl } from '../tpl/CardLevTpl';
import { CardQuaTpl } from '../tpl/CardQuaTpl';
import { type Growth, levelSteps, nextLevel } from './heroLevels';

TplBase.registerTpl(TplType.CARD_LEV, CardLevTpl);
TplBase.registerTpl(TplType.CARD_QUA, CardQuaTpl);

type Cell = number | '';

const level = (
  英雄等级: number,
  升级所需阶数: number,
  升级所需星级: Cell,
  是否挂接任务: Cell = '',
) => {
  // Each level costs 10 of the first currency and 1 of the second, so sums are easy to read.
  return { 英雄等级, 升级所需阶数, 升级所需星级, 升级消耗资源: '3_10|8_1', 是否挂接任务 };
};

// Two tiers of four levels; the first asks for no star. The last two levels need five stars, the first of these only a task.
fillTable(
  TplType.CARD_LEV,
  ...[1, 2, 3, 4].map((id) => level(id, 1, '')),
  ...[5, 6].map((id) => level(id, 2, 4)),
  level(7, 2, 5, 1),
  level(8, 2, 5),
);
fillTable(TplType.CARD_QUA, { 英雄阶数: 1, 进阶所需星数: 3 }, { 英雄阶数: 2, 进阶所需星数: 4 });

const hero = (more: Partial<Growth>): Growth => ({
  level: 1,
  tier: 1,
  star: 4,
  addLev: 0,
  ...more,
});

// At level 6 with star 4 the top is 6, so level 7 is closed. One added level moves the top to 7,
// and the row's star 5 less its task 1 is 4, which suffices.
test.each<[string, Growth, string]>([
  ['is open', hero({}), 'open'],
  ['waits for a tier', hero({ level: 4 }), 'tier'],
  ['is open in the new tier', hero({ level: 4, tier: 2 }), 'open'],
  ['waits for a star', hero({ level: 6, tier: 2 }), 'closed'],
  ['is opened by a task', hero({ level: 6, tier: 2, addLev: 1 }), 'open'],
  ['is not opened by a task that is too small', hero({ level: 7, tier: 2, addLev: 1 }), 'closed'],
  ['does not exist', hero({ level: 8, tier: 2, star: 5 }), 'closed'],
])('the next level %s', (_name, growth, expected) => {
  // Asking for level 9, which the table lacks, must give null without a fatal log entry.
  const complain = vi.spyOn(Logger.getMe(), 'fatal');
  const { open, wantsTier } = nextLevel(growth);
  expect(open ? 'open' : wantsTier ? 'tier' : 'closed').toBe(expected);
  expect(complain).not.toHaveBeenCalled();
});

// The costs of levels have numbers of their own: 3 is the currency that tiers call 12.
test.each([
  ['as far as the money goes', 25, hero({}), { costs: [20, 2], count: 2 }],
  ['up to the next tier', 999, hero({}), { costs: [30, 3], count: 3 }],
  ['five at the most', 999, hero({ level: 0, tier: 2 }), { costs: [50, 5], count: 5 }],
  ['none without money', 9, hero({}), null],
])('levels that are paid for at once: %s', (_name, money, growth, expected) => {
  // The second currency is plentiful, so the first decides: 25 pays 10 and 20 but not 30, hence
  // two levels.
  const owned = (coin: number) => ({ [CoinType.EXPERIENCE]: money, [CoinType.CARD_EXP]: 99 })[coin];
  expect(levelSteps(growth, (coin) => owned(coin) ?? 0)).toEqual(expected);
});
