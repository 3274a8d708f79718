import { beforeEach, expect, test, vi } from 'vitest';
import { create, Picture, Sprite } from '#engine';
import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import { TplBase } from '#src/game/resource/pattern/resource/templates/TplBase';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { PlayerUIRole } from '#src/gamePlay/proxys/avatarImpl/role/PlayerUIRole';
import type { Data } from '#src/gamePlay/proxys/logicImpl/materias/Data';
import { ModelType } from '#src/gamePlay/proxys/logicImpl/types/ModelType';
import { fillTable } from '#tests/fillTable';
import { ScreenBench } from '#tests/ScreenBench';
import { SysRef } from '../../SysRef';
import { HeadSetManager } from './HeadSetManager';
import { PortBorderTpl } from './PortBorderTpl';
import { FeatureTool } from './shared/FeatureTool';

const bench = new ScreenBench({ headSetManager: HeadSetManager });
fillTable(
  TplType.Feature,
  { 索引: 1, 头像ID: 'man', 面板模型ID: 11 },
  { 索引: 2, 头像ID: 'woman', 面板模型ID: 12 },
  { 索引: 7, 头像ID: 'hero', 面板模型ID: 17 },
);
TplBase.registerTpl(TplType.PORT_BORDER, PortBorderTpl);
fillTable(
  TplType.PORT_BORDER,
  { 头像框ID: 0, 头像框图片: 'plain', 头像框特效: '0' },
  { 头像框ID: 5, 头像框图片: 'silver.png', 头像框特效: '90' },
  { 头像框ID: 6, 头像框图片: 'gold', 头像框特效: '90' },
);
let data: Data;

beforeEach(() => {
  data = bench.logIn({ time: 1000 });
});

test.each([
  [0, undefined, 'woman.png'],
  [0, 0, 'woman.png'],
  [0, 1, 'man.png'],
  [7, 1, 'hero.png'],
  [99, 1, ''],
])('the portrait %i of sex %s is "%s"', (id, sex, picture) => {
  expect(FeatureTool.getIcon(id, sex)).toBe(picture);
});

test('a border shows until its time is over, and its effect as long as the next has the same', () => {
  const play = vi.spyOn(ResGetTools, 'playSkEffect');
  play.mockImplementation((box, id) => (id === '0' ? null : box.addChild(new Sprite())));
  const image = new Picture();
  const wear = (...args: [id: number, end?: number, my?: boolean]) => {
    FeatureTool.setCosPortBorder(image, ...args);
    return [image.skin, image.numChildren];
  };
  expect([wear(5, 1001), wear(6), wear(5, 1000), wear(99)]).toEqual([
    ['icon/silver.png', 1],
    ['icon/gold.png', 1],
    ['icon/plain.png', 0],
    ['icon/plain.png', 0],
  ]);
  expect(play).toHaveBeenCalledTimes(2);
  Object.assign(SysRef, {
    roleInfoManager: { borderID: 6 },
    borderSetManager: { getExpreT: () => 0 },
  });
  expect(wear(0, 0, true)).toEqual(['icon/gold.png', 1]);
  Object.assign(SysRef, { roleInfoManager: undefined, borderSetManager: undefined });
});

test("the player's own figures follow what the player wears, unless they are not to", () => {
  const made: (Sprite & { models: unknown[] })[] = [];
  const getPlayerUIRole = ({ arModels }: { arModels: unknown[] }) => {
    const models = [arModels[0]];
    const changeModel = ({ model }: { model: unknown }) => models.push(model);
    const figure = Object.assign(create(Sprite), { models, changeModel, changeTitle: vi.fn() });
    made.push(figure);
    return figure as unknown as PlayerUIRole;
  };
  ModelType.figures = { getPlayerUIRole, getPlayerRole: vi.fn() };
  for (const follows of [true, false, true]) FeatureTool.getMyUIModel(follows);
  made[2]!.destroy();
  data.mainRole.feature!.model = 7;
  FeatureTool.updateMyUIModel();
  expect(made.map(({ models }) => models)).toEqual([['12', '17'], ['12'], ['12']]);
  ModelType.figures = null;
});
