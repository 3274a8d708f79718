import { beforeEach, expect, test } from 'vitest';
import { image, label, makeNode, stage } from '#engine';
import { TplBase } from '#src/game/resource/pattern/resource/templates/TplBase';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { ModelRoot } from '#src/gamePlay/proxys/logicImpl/materias/ModelRoot';
import { WealthType } from '#src/gamePlay/proxys/logicImpl/types/WealthType';
import { fillItems } from '#tests/fillItems';
import { fillTable } from '#tests/fillTable';
import { ScreenBench } from '#tests/ScreenBench';
import { doors } from '../../doors';
import { ItemCmd } from '../item/ItemCmd';
import { itemOf } from '../item/itemOf';
import { CoinTpl } from '../Others/tpl/CoinTpl';
import { Price } from './Price';
import { showPrice } from './showPrice';

const [bun, wine] = [203001, 203002];

const bench = new ScreenBench();
TplBase.registerTpl(TplType.COIN, CoinTpl);
fillItems({
  [bun]: { 物品名称_su8: '包子' },
  [wine]: { 物品名称_su8: '酒' },
  701002: { 物品名称_su8: '元宝' },
});
fillTable(TplType.COIN, { ID: 2, 资源说明: '元宝', 对应物品: 701002, VCT: WealthType.YB });

const ways: string[] = [];
doors.showWaysToGet = (id) => ways.push(`ways ${id}`);
doors.showPlainItemTip = ({ dwBaseId }) => ways.push(`tip ${dwBaseId}`);

function hold(id: number, dwCount: number): void {
  const { items } = ModelRoot.data.bag;
  const item = { ...itemOf(id, dwCount), i64Id: id };
  const known = items.has(id);
  items.set(id, item);
  ModelRoot.data.bag.updateRef(item, !known);
}

beforeEach(() => {
  bench.logIn().wealth.sv(WealthType.YB, 252_000);
  hold(bun, 7);
});

test.each<[string, Price | null | undefined, string, boolean, number]>([
  ['a currency', Price.coin(2, 100), '元宝 25万/100', true, 2520],
  ['what is too dear', Price.coin(2, 300_000), '元宝 25万/30万', false, 0],
  ['what is just affordable', Price.coin(2, 125_500).times(2), '元宝 25.1万/25.1万', true, 1],
  ['an item', Price.item(bun, 3), '包子 7/3', true, 2],
  ['several at once', Price.item(bun, 3).times(3), '包子 7/9', false, 0],
  ['what costs nothing', Price.coin(2, 0), '元宝 25万/0', true, Number.POSITIVE_INFINITY],
  ['a cell of a table', Price.coinIn('2_50'), '元宝 25万/50', true, 5040],
  ['a cell that is split', Price.itemIn([String(bun), '7']), '包子 7/7', true, 1],
  ['a cell of several', Price.itemsIn(`${bun}_1|${wine}_2`)[1], '酒 0/2', false, 0],
])('the price of %s', (_name, price, text, enough, times) => {
  expect(`${price?.name} ${price?.text}`).toBe(text);
  expect([price?.enough, price?.affordable]).toEqual([enough, times]);
});

test('an empty cell is no price', () => {
  expect([Price.coinIn('0'), Price.itemIn(''), Price.itemsIn('0')]).toEqual([null, null, []]);
});

test('a price leads to what it is paid with, and to more', () => {
  for (const price of [Price.coin(2, 1), Price.item(bun, 1)]) price.explain();
  Price.item(bun, 1).getMore();
  expect(ways).toEqual(['tip 701002', `tip ${bun}`, `ways ${bun}`]);
});

test('a shown price follows what the player has, also what came while it was away', () => {
  const text = stage.addChild(makeNode(label({ color: '#123456' })));
  const seen = () => `${text.text} ${text.color}`;
  showPrice(Price.item(bun, 8), text, makeNode(image()));
  expect(seen()).toBe('7/8 #fa5050');
  hold(bun, 9);
  bench.call(ItemCmd.UPDATE_BAG_ITEM, { type: ItemCmd.SUB_ADD_OR_UPDATE, tplID: bun });
  bench.run(10);
  expect(seen()).toBe('9/8 #123456');
  text.removeSelf();
  hold(bun, 1);
  stage.addChild(text);
  expect(seen()).toBe('1/8 #fa5050');
  showPrice(Price.coin(2, 5), text, undefined, { onlyNeeded: true });
  expect(seen()).toBe('5 #123456');
  text.removeSelf();
});
