import { expect, test } from 'vitest';
import { giftsIn } from './Gift';
import { joinState } from './joining';
import { offlineText } from './offlineText';

const open = { apply: false, clanMember: 9, levLimit: 12, combatLimit: 5000 };

test.each([
  ['whoever is strong enough can apply', {}, '申 请', true],
  ['a level too low', { levLimit: 13 }, '条件不符', false],
  ['too little power', { combatLimit: 5001 }, '条件不符', false],
  ['a full clan, whatever it asks for', { clanMember: 10, levLimit: 13 }, '已满员', false],
  [
    'an application can be taken back, also from a full clan',
    { apply: true, clanMember: 10 },
    '取 消',
    true,
  ],
])('%s', (_name, change, text, possible) => {
  const { apply, clanMember, levLimit, combatLimit } = { ...open, ...change };
  const ClanInfo = { clanMember, clanMemberMax: 10 } as netData.stClanSynopsis;
  const state = joinState({ ClanInfo, apply, levLimit, combatLimit }, 12, 5000);
  expect(state).toEqual({ text, open: possible });
});

test.each([
  ['1-500|10|20;2-50|30|60;', [1, 2]],
  ['', []],
  ['0', []],
])('the ways to donate in "%s"', (cell, kinds) => {
  expect(giftsIn(cell).map(({ kind }) => kind)).toEqual(kinds);
});

test.each([
  [-5, '刚刚'],
  [60, '刚刚'],
  [61, '1分钟前'],
  [3600, '60分钟前'],
  [3601, '1小时前'],
  [86_399, '23小时前'],
  [86_400, '1天前'],
])('%i seconds away', (seconds, text) => {
  expect(offlineText(seconds)).toBe(text);
});
