import { beforeEach, expect, test, vi } from 'vitest';
import { box, create, custom, type Label, label, makeNode, stage } from '#engine';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { HTMLColor } from '#src/game/bry/render/sysTools/utils/HTMLColor';
import { ModelRoot } from '#src/gamePlay/proxys/logicImpl/materias/ModelRoot';
import { ScreenBench } from '#tests/ScreenBench';
import { doors } from '../../doors';
import type { SkillInfo } from '../combat/tpl/SkillTpl';
import { CoinType } from '../shop/CoinType';
import { FellowGrid, type FellowInfo } from './FellowGrid';

const bench = new ScreenBench();

beforeEach(() => {
  bench.logIn();
});

test.each<[string, object, string[]]>([
  ['own frame', { belong: 1, quality: 4, type: 1 }, ['headicon2.png', '1101.png', 'chushen.png']],
  ['second frame', { belong: 2, quality: 4, quality2: 0 }, ['headicon5.png', '1101.png', '']],
  ['no frame', { belong: 3, quality: 4, type: 9 }, ['1101.png', '']],
])('a head with %s', (_name, row, pictures) => {
  const first: FellowInfo = {
    baseInfo: { belong: 1, quality: 1 },
    templateInfo: { icon: 'a.png' },
  };
  const grid = create(FellowGrid, first);
  grid.info = { baseInfo: row, templateInfo: { icon: '1101.png' } };
  const layer = grid.childAt(0)!;
  expect(layer.children.map((child) => (child as IconApe).resID)).toEqual(pictures);
});

test('the own head is that of the own sex', () => {
  ModelRoot.data.mainRole.feature!.Feature.sex = 1;
  const info: FellowInfo = { isMe: true, baseInfo: {}, templateInfo: { icon: 'a.png' } };
  expect(create(FellowGrid, info).model.resID).toBe('head_nzj.png');
});

test('a skill cell fills what it has, and explains the skill that it shows now', () => {
  const layout = custom('SkillGrid', {}, { icon: custom('EditorImg', { width: 60, height: 60 }) });
  const cell = stage.addChild(makeNode(layout));
  const open = vi.fn();
  doors.showSkillTip = open;
  bench.tap(cell.childByName('icon')!);
  const skill = (resID: string, act: boolean) => {
    return { act, baseInfo: { resID, level: 1, name: '' } as SkillInfo };
  };
  cell.dataSource = skill('1.png', true);
  const locked = skill('2.png', false);
  cell.dataSource = locked;
  bench.tap(cell.childByName('icon')!);
  expect([(cell.childByName('icon') as IconApe).resID, cell.gray]).toEqual(['2.png', true]);
  expect(open.mock.calls).toEqual([[locked]]);
  cell.removeSelf();
});

test.each([
  ['gold', CoinType.GOLD, 0, HTMLColor.WORD_GREEN],
  ['too much gold', CoinType.GOLD, 1, HTMLColor.WORD_RED],
  ['contribution without a clan', CoinType.CLAN_CONTRI, 0, HTMLColor.WORD_RED],
  ['a currency that has no such costs', CoinType.EXP, 1, HTMLColor.WORD_RED],
])('a cost in %s', (_name, type, value, color) => {
  const parts = { ctn: box({ width: 30, height: 30 }), num: label({}), add: box({}) };
  const cell = makeNode(custom('WealthNumGrid', {}, parts));
  cell.dataSource = { type, value };
  expect((cell.childByName('num') as Label).color).toBe(color);
});
