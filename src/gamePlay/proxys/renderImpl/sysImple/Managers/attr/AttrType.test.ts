import { expect, test } from 'vitest';
import { AttrType } from './AttrType';

const list = (...pairs: [number, number][]) => pairs.map(([type, value]) => ({ type, value }));
const pairs = (attrs: { type: number; value: number }[]) =>
  attrs.map(({ type, value }) => [type, value]);

test.each([
  [AttrType.toName(1), '生    命'],
  [AttrType.toName(1201, false), '生命'],
  [AttrType.toName(41), '未知属性类型'],
  [AttrType.toStr(12, 1234), '12.34%'],
  [AttrType.toStr(2, 99.5), '100'],
  [AttrType.toStr(30, 7), '7'],
  [AttrType.toDesc(2, 9.5, '+'), '攻击+9.5'],
  [AttrType.toDescR(12, 1250, '+'), '+12.50%暴击'],
  [Math.round(AttrType.toCP(4, 1000, { 2: 1100, 4: 1000 })), 200],
  [AttrType.toCP(4, 1000), 0],
  [AttrType.toCP('1202', 100), 200],
  [AttrType.toCP(40, 100), 0],
  [AttrType.getCPByAttrs(list([1, 1000], [3, 10])), 240],
  [AttrType.getCPByAttrs(list([2, 0.25])), 1],
  [AttrType.toFmtType(12, 2), 1212],
  [
    [AttrType.getFmtIndex(1212), AttrType.getFmtIndex(12)],
    [2, -1],
  ],
  [
    pairs(AttrType.splitAsPair('2_10.5|3_4', '|', '_')),
    [
      [2, 10.5],
      [3, 4],
    ],
  ],
  [
    pairs(AttrType.splitAsPair('2_10|', '|', '_')),
    [
      [2, 10],
      [0, 0],
    ],
  ],
  [[...AttrType.splitAsPair('0', '|', '_'), ...AttrType.splitAsPair('', '|', '_')], []],
  [{ ...AttrType.splitAsObj('2_10|2_5', '|', '_') }, { 2: 15 }],
  [
    pairs(AttrType.splitAsArr('12_5|2_1|12_5')),
    [
      [2, 1],
      [12, 10],
    ],
  ],
  [pairs(AttrType.getCurrAttr(list([1, 1000], [6, 500]))), [[1, 1050]]],
  [pairs(AttrType.getCurrAttr(list([1, 10], [6, 1]))), [[1, 11]]],
  [AttrType.getCurrAttr(list([6, 500])), []],
  [AttrType.powAttrs(list([2, 3], [8, 2]), 2), list([2, 9], [8, 4])],
  [AttrType.subAttr(list([2, 5], [3, 4]), list([3, 4], [8, 1])), list([2, 5])],
  [
    AttrType.sortAttrsByRank(list([9, 0], [11, 0], [2, 0], [1, 0])).map((a) => a.type),
    [2, 1, 11, 9],
  ],
])('%j', (result, expected) => {
  expect(result).toEqual(expected);
});

test('a list grows in place, folding leaves it alone', () => {
  const attrs = list([1, 100]);
  AttrType.accumAttrs(attrs, '1_0|3_5', '|', '_');
  AttrType.addAttrs(attrs, list([1, 50], [6, 1000]));
  expect(attrs).toEqual(list([1, 150], [3, 5], [6, 1000]));
  expect(AttrType.getCurrAttr(attrs)).toEqual(list([1, 165], [3, 5]));
  AttrType.multiplyAttrs(attrs, list([3, 2], [8, 9]));
  expect(attrs).toEqual(list([1, 150], [3, 10], [6, 1000]));
});
