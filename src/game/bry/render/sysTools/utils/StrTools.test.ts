import { afterEach, expect, test } from 'vitest';
import { ResourceStored } from '#src/game/resource/pattern/resource/stored/ResourceStored';
import { StrTools } from './StrTools';

afterEach(() => {
  ResourceStored.bannedWords = [];
});

const { getCurrencyStr, num2Char, getVIPStr, limitTxtLen, shortStrgb, splitAsInt } = StrTools;
const { formatHTML, replaceEscape, replaceEscape2, replaceParm, getTrumChar, cutSrvSuffix } =
  StrTools;

const span = (text: string, color = '#6d4226', size = 22) =>
  `<span style='color:${color};font-size:${size}px'>${text}</span>`;

test.each([
  [getCurrencyStr(99_999), '99999'],
  [getCurrencyStr(100_000), '10万'],
  [getCurrencyStr(99_999_999), '9999万'],
  [getCurrencyStr(100_000_000), '1亿'],
  [getCurrencyStr(1_990_000_000), '19.9亿'],
  [[0, 10, 15, 20, 30, 100].map(num2Char), ['零', '十', '十五', '二十', '三十', '一百']],
  [[105, 110, 1005, 10_500].map(num2Char), ['一百零五', '一百一十', '一千零五', '一万零五百']],
  [num2Char(12_345), '一万二千三百四十五'],
  [num2Char(100_000), '十万'],
  [num2Char(-1), ''],
  [
    [getVIPStr(10), getVIPStr(11)],
    ['VIP10', 'SVIP1'],
  ],
  [
    [cutSrvSuffix('s1.云.归'), cutSrvSuffix('云归')],
    ['云.归', '云归'],
  ],
  [limitTxtLen('中文字', 4, '..'), '中文..'],
  [limitTxtLen('中ab!', 4, '..'), '中ab..'],
  [limitTxtLen('abcd', 4, '..'), 'abcd'],
  [shortStrgb('一二三四五六', 10, '..'), '一二三四..'],
  [shortStrgb('一二三四五', 10, '..'), '一二三四五'],
  [getTrumChar('a中文', 4), 'a中'],
  [splitAsInt(''), []],
  [splitAsInt('1__3x'), [1, 0, 3]],
  [replaceEscape2(replaceEscape(`<a href='x'>"&lt;"</a>`)), `<a href='x'>"&lt;"</a>`],
  [replaceParm('{0}得{1}{2}', ['$&', 5]), '$&得5{2}'],
])('%s', (result, expected) => {
  expect(result).toEqual(expected);
});

test.each([
  ['', ''],
  ['文字', span('文字')],
  ['{c:ff0000 s:24 abc}', span('abc', '#ff0000', 24)],
  ['{s:24 c:ff0000 abc}尾', span('abc', '#ff0000', 24) + span('尾')],
  ['{br}一/n/n二', `<br/>${span('一')}<br/><br/>${span('二')}`],
  ['前{未完', span('前')],
  ['{c:ff0000 i:ui/a.png}', "<img src='ui/a.png'></img>"],
])('markup %j', (markup, html) => {
  expect(formatHTML(markup)).toBe(html);
});

test('banned words are masked in place, whatever stands before them', () => {
  ResourceStored.bannedWords = ['', '*', 'AB', 'A*'];
  expect(StrTools.filtBannedWords('xaBy')).toBe('x*y');
  expect(StrTools.filtBannedWords('ßßabz')).toBe('ßß*z');
  expect(StrTools.filtBannedWords('aabz')).toBe('*z');
  expect(StrTools.hasBannedWords('xaBy')).toBe(true);
  ResourceStored.bannedWords = [''];
  expect(StrTools.hasBannedWords('abc')).toBe(false);
});
