/*
 * Runs the head box against a logged-in bench: player data is set, a box is built from a small
 * layout, notices are called and the controls are read back. Further tests cover the portrait's
 * file name and the room for the name. The box keeps its record and bar width in static fields, so
 * tests in this file share them and their order matters.
 */
import { beforeEach, expect, test } from 'vitest';
import { box, custom, image, label, makeNode, parts } from '#engine';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { Data } from '#src/gamePlay/proxys/logicImpl/materias/Data';
import { SexType } from '#src/gamePlay/proxys/logicImpl/types/SexType';
import { WealthType } from '#src/gamePlay/proxys/logicImpl/types/WealthType';
import { headBar } from '#src/gamePlay/ui/kit/headBar';
import { fillTable } from '#tests/fillTable';
import { ScreenBench } from '#tests/ScreenBench';
import { HeadSetManager } from '../feature/HeadSetManager';
import { OthersManager } from '../Others/OthersManager';

const bench = new ScreenBench({ othersManager: OthersManager, headSetManager: HeadSetManager });
const coin = box({}, { num: label(), icon: custom('EditorImg') });
const layout = custom(
  'RoleHeadBox',
  {},
  {
    name: label(),
    level: label(),
    vip: image(),
    vipNum: label(),
    coin3: coin,
    imgExp: image({ width: 200, height: 8 }),
  },
);
let data: Data;

beforeEach(() => {
  data = bench.logIn();
});

// Must stay the first test that makes a box: the record is made while the full width is still 0,
// then the box measures 200 and half of it is 100.
test('the first box shows values that are older than it', () => {
  data.wealth.sv(WealthType.CUR_EXP, 50);
  data.wealth.sv(WealthType.MAX_EXP, 100);
  bench.call('masterExpChange');
  expect(parts(makeNode(layout), layout).imgExp.width).toBe(100);
});

// Only a prefix that ends in a dot is cut, and only once. 300 of 100 is capped at the full 200,
// and a maximum of 0 gives an empty bar.
test.each([
  ['ios12.李白', '李白', 10, 'ui/baseUI/vip.png', 'V10', 50, 100, 100],
  ['李白', '李白', 11, 'ui/baseUI/svip.png', 'SV1', 300, 100, 200],
  ['12李白', '12李白', 0, 'ui/baseUI/vip.png', 'V0', 5, 0, 0],
  ['t10', 't10', 0, 'ui/baseUI/vip.png', 'V0', 5, 0, 0],
  ['s3.t10.x', 't10.x', 0, 'ui/baseUI/vip.png', 'V0', 5, 0, 0],
])('%s', (role, name, vip, badge, vipNum, exp, most, width) => {
  LoginInfo.loginRole = role;
  Object.assign(data.mainRole, {
    v: (key: string) => key === 'feature' && { btVipLev: vip, Feature: {} },
  });
  data.wealth.sv(WealthType.CUR_EXP, exp);
  data.wealth.sv(WealthType.MAX_EXP, most);
  data.wealth.sv(WealthType.GOLD, 1234);
  const shown = parts(makeNode(layout), layout);
  bench.call('masterExpChange');
  bench.call('updateBagWealth', { type: WealthType.GOLD });
  expect([shown.name.text, shown.vip.skin, shown.vipNum.text]).toEqual([name, badge, vipNum]);
  expect([shown.imgExp.width, shown.num.text]).toEqual([width, '1234']);
});

// Rows 1 and 2 serve as portraits of the sexes while `head` is 0; a chosen head goes before the
// sex.
fillTable(
  TplType.Feature,
  { 索引: 1, 头像ID: 'man' },
  { 索引: 2, 头像ID: 'woman' },
  { 索引: 3, 头像ID: 'hero' },
);

test.each([
  [SexType.MALE, 0, 'man.png'],
  [SexType.FEMALE, 0, 'woman.png'],
  [SexType.MALE, 3, 'hero.png'],
])('the portrait of sex %i who has chosen %i is %s', (sex, head, icon) => {
  Object.assign(data.mainRole, { v: () => ({ head, Feature: { sex } }) });
  expect(SexType.getMyIcon()).toBe(icon);
});

test('the longest name that can be read ends before the badge', () => {
  const bar = headBar();
  const { name, vip } = parts(makeNode(bar), bar);
  name.text = '一二三四五六七';
  // Text can be wider than its label, so the larger width counts.
  expect(name.x + Math.max(name.width, name.textWidth)).toBeLessThan(vip.x);
});
