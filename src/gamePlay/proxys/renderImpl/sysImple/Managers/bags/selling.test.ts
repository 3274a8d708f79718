import { beforeEach, describe, expect, test, vi } from 'vitest';
import { storage } from '#engine';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TimerServer } from '#src/game/bry/render/sysTools/utils/timer/TimerServer';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { ItemHandler } from '#src/gamePlay/proxys/logicImpl/handlers/ItemHandler';
import type { Data } from '#src/gamePlay/proxys/logicImpl/materias/Data';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { fillItems } from '#tests/fillItems';
import { fillTable } from '#tests/fillTable';
import { ScreenBench } from '#tests/ScreenBench';
import { itemOf } from '../item/itemOf';
import { OthersManager } from '../Others/OthersManager';
import { BagManager } from './BagManager';
import { ItemSellPanel } from './ItemSellPanel';
import { ItemSellSetPanel } from './ItemSellSetPanel';
import { SellFilter } from './SellFilter';

const inBag = 3;
const [green, blue, orange, better, dear, plain, odd] = [1, 2, 3, 4, 5, 6, 7];
const price = { 类型: 1, 卖出价格: '1_100' };

fillItems({
  [green]: price,
  [blue]: { ...price, 道具品质: 1 },
  [orange]: { ...price, 道具品质: 3, 物品名称_su8: '金枪' },
  [better]: { ...price, 道具品质: 5 },
  [dear]: { ...price, 卖出价格: '0' },
  [plain]: { 卖出价格: '1_100' },
  [odd]: price,
  701001: {},
});
fillTable(
  TplType.EQUIP,
  ...[green, blue, orange, dear].map((物品编号) => ({ 物品编号, 星级: 1 })),
  { 物品编号: better, 星级: 7 },
);

const stored = new Map<string, string>();
storage.source = () => ({
  getItem: (key) => stored.get(key) ?? null,
  setItem: (key, text) => stored.set(key, text),
  removeItem: (key) => stored.delete(key),
});

const bench = new ScreenBench({ othersManager: OthersManager, bagManager: BagManager });
const message = vi.spyOn(SendMsgTools, 'message').mockImplementation(() => {});
const filter = ItemSellSetPanel.getMe();
const question = ItemSellPanel.getMe();
let data: Data;

beforeEach(() => {
  data = bench.logIn();
  const ids = [green, blue, orange, dear, plain];
  const arItems = ids.map((dwBaseId) => ({
    i64Id: 100 + dwBaseId,
    dwBaseId,
    dwCount: 1,
    Location: { btLocation: inBag, btTableID: 0, btIndex: 0 },
  }));
  new ItemHandler(data).handleBagInit({ btPosition: inBag, btOpenCnt: 60, dwSortCD: 0, arItems });
  message.mockClear();
});

test.each([
  ['of a chosen quality and star', green, {}, [0b1, 0b1], true],
  ['of another quality', blue, {}, [0b1, 0b1], false],
  ['of another star', green, {}, [0b1, 0b10], false],
  ['above red and six stars', better, {}, [0b10000, 0b100000], true],
  ['that the table of equipment lacks', odd, {}, [0b1, 0b100000], true],
  ['with a gem', green, { gemTpl: {} as ItemRecord['gemTpl'] }, [31, 63], false],
  ['that nobody buys', dear, {}, [31, 63], false],
  ['that is no equipment', plain, {}, [31, 63], false],
] as const)('a piece %s', (_name, id, more, [qualities, stars], sold) => {
  const item = { ...itemOf(id), ...more };
  expect(new SellFilter(qualities, stars).accepts(item)).toBe(sold);
});

test.each([
  ['{"qualitySet":6,"starSet":3}', 6, 3],
  ['{"qualitySet":"6","starSet":3}', 1, 1],
  ['{"qualitySet":6', 1, 1],
  ['7', 1, 1],
])('stored as %s', (text, qualitySet, starSet) => {
  stored.set('item.sellset', text);
  expect(SellFilter.read()).toEqual({ qualitySet, starSet });
});

describe('the boxes', () => {
  test('are stored; the last one of a kind stays', async () => {
    stored.clear();
    await bench.open(filter);
    const { cGreen, cBlue, cAll } = filter.view;
    bench.tapAt(cBlue);
    expect(stored.get('item.sellset')).toBe('{"qualitySet":3,"starSet":1}');
    bench.tapAt(cGreen);
    bench.tapAt(cBlue);
    expect([cBlue.selected, message.mock.calls]).toEqual([true, [['请至少选中一个品质与星级']]]);
    expect(stored.get('item.sellset')).toBe('{"qualitySet":2,"starSet":1}');
    bench.tapAt(cAll);
    expect(stored.get('item.sellset')).toBe('{"qualitySet":31,"starSet":63}');
    bench.tapAt(cAll);
    expect(stored.get('item.sellset')).toBe('{"qualitySet":1,"starSet":1}');
    filter.closeMe();
  });
});

describe('the question', () => {
  const wait = (time: number) => {
    for (let passed = 0; passed < time; passed += 30) {
      bench.run(30);
      TimerServer.update();
    }
  };

  test('waits before orange pieces go, and forgets that with others', async () => {
    question.open4Sell([itemOf(green), itemOf(orange), itemOf(orange)]);
    await bench.opened(question);
    const { btnSell, labDesc, htmlPrecious } = question.view;
    expect(htmlPrecious.innerHTML).toMatch(/^<[^>]+>金枪x2<[^>]+>$/);
    expect([btnSell.disabled, labDesc.text]).toEqual([true, '本次出售3件装备，可获得如下奖励']);
    wait(3500);
    expect([btnSell.disabled, btnSell.label]).toEqual([false, '出售']);
    question.open4Sell([itemOf(orange)]);
    wait(500);
    question.open4Sell([itemOf(green)]);
    wait(500);
    expect([btnSell.disabled, btnSell.label]).toEqual([false, '出售']);
    question.closeMe();
  });

  test('names no more kinds than find room', async () => {
    const kinds = Array.from({ length: 14 }, (_, index) => {
      const piece = itemOf(orange);
      return { ...piece, baseInfo: { ...piece.baseInfo!, name: `枪${index}` } };
    });
    question.open4Sell(kinds);
    await bench.opened(question);
    const names = question.view.htmlPrecious.innerHTML.replace(/<[^>]+>/g, '');
    expect(names).toMatch(/枪11　等14种$/);
    question.closeMe();
  });

  test('ends with the line: what it names may be gone on the next one', async () => {
    question.open4Sell([itemOf(green)]);
    await bench.opened(question);
    bench.loseLine();
    expect(question.isOpen).toBe(false);
  });

  test('what was sold leaves the bag, unless the server refuses', async () => {
    question.open4Sell([...data.bag.items.values()].slice(0, 2));
    await bench.opened(question);
    bench.tap(question.view.btnSell);
    expect(bench.sent).toEqual([{ code: '3.105', body: { itemOnlyIds: [101, 102] } }]);
    const result = { maincmd: 3, subcmd: 105, deleteitems: [101, 102] };
    bench.notice('2.6', { ...result, code: 2 });
    expect(data.bag.items.size).toBe(5);
    bench.notice('2.6', { ...result, code: 0 });
    expect([...data.bag.items.keys()]).toEqual([103, 105, 106]);
  });
});
