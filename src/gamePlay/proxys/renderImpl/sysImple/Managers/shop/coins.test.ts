import { beforeEach, expect, test } from 'vitest';
import { image, makeNode, type Picture, script, stage } from '#engine';
import { TplBase } from '#src/game/resource/pattern/resource/templates/TplBase';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { ModelRoot } from '#src/gamePlay/proxys/logicImpl/materias/ModelRoot';
import { fillTable } from '#tests/fillTable';
import { ScreenBench } from '#tests/ScreenBench';
import { doors } from '../../doors';
import { ManagerBase } from '../ManagerBase';
import { CoinTpl } from '../Others/tpl/CoinTpl';
import { CoinIcon } from './CoinIcon';
import { CoinType } from './CoinType';

const opened: string[] = [];

class Gold extends ManagerBase {
  override openMe(): boolean {
    opened.push('gold');
    return true;
  }
}

const bench = new ScreenBench({ goldManager: Gold });
TplBase.registerTpl(TplType.COIN, CoinTpl);
fillTable(TplType.ITEM, { 物品编号: 701001, 物品图标: '41122' }, { 物品编号: 5, 物品图标: 'bun' });
fillTable(
  TplType.COIN,
  { ID: 1, 资源说明: '金币', 对应物品: 701001, VCT: 3 },
  { ID: 10, 资源说明: '神秘点', 对应物品: 0, VCT: 40 },
  { ID: 11, 资源说明: '伙伴精魄', 对应物品: 999, VCT: 40 },
);

beforeEach(() => {
  bench.logIn();
  opened.length = 0;
  doors.showWaysToGet = (id) => opened.push(`ways ${id}`);
  doors.showPlainItemTip = (item) => opened.push(`tip ${item.dwBaseId}`);
  doors.clanContribution = () => -1;
});

test('names, icons and wealth values by the table, else by fixed ones', () => {
  expect([1, 17].map(CoinType.getCoinName)).toEqual(['金币', '']);
  expect([1, 10, 11, 17].map(CoinType.getCoinIcon)).toEqual(['icon/41122.png', '', '', '']);
  expect([1, 10, 17, 5].map(CoinType.getWealthTypeByType)).toEqual([3, 40, 23, 0]);
  expect([3, 40, 23, 99].map(CoinType.getTypeByWealthType)).toEqual([1, 10, 17, 0]);
  expect([0, 1, 3, 8, 99].map(CoinType.getTypeByNewWealthType)).toEqual([0, 1, 12, 8, 0]);
});

test('what the player has is never below 0', () => {
  ModelRoot.data.wealth.sv(3, 120);
  ModelRoot.data.wealth.sv(40, -5);
  expect([1, 10, 6].map(CoinType.getCoinNum)).toEqual([120, 0, 0]);
  doors.clanContribution = () => 30;
  expect(CoinType.getCoinNum(6)).toBe(30);
});

test('where to get more', () => {
  for (const type of [1, 11, 4, 5]) CoinType.getCoinWay(type);
  expect(opened).toEqual(['gold', 'ways 999', 'ways 701004']);
});

test.each([
  [{ _coinType: 1, _itemID: 5 }, 'icon/41122.png', ['tip 701001']],
  [{ _itemID: 5 }, 'icon/bun.png', ['tip 5']],
  [{ _itemID: 5, _tip: false }, 'icon/bun.png', []],
  [{ _itemID: 6 }, '', []],
])('an image with %j', (props, skin, tips) => {
  const layout = image({ width: 50, height: 50 }, {}, [script('CoinIcon', props)]);
  const icon: Picture = stage.addChild(makeNode(layout));
  expect(icon.skin).toBe(skin);
  bench.tap(icon);
  expect(opened).toEqual(tips);
  icon.removeSelf();
});

test('a running screen changes what an icon shows', () => {
  const icon = makeNode(image({}, {}, [script('CoinIcon', { _itemID: 5 })]));
  CoinIcon.of(icon)!.coinType = 1;
  expect(icon.skin).toBe('icon/41122.png');
});
