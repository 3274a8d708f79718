import { beforeEach, expect, test, vi } from 'vitest';
import type { Sprite } from '#engine';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { fillTable } from '#tests/fillTable';
import { ScreenBench } from '#tests/ScreenBench';
import { readRows } from '#tools/tables/readRows';
import { doors } from '../../doors';
import { BagManager } from '../bags/BagManager';
import { ItemCmd } from '../item/ItemCmd';
import { itemOf } from '../item/itemOf';
import { OthersManager } from '../Others/OthersManager';
import { SummonManager } from '../summon/SummonManager';
import { RandomBoxTip } from './RandomBoxTip';
import { SelectBoxTip } from './SelectBoxTip';

const bench = new ScreenBench({
  othersManager: OthersManager,
  bagManager: BagManager,
  summonManager: SummonManager,
});
for (const table of [TplType.ITEM, TplType.SELECT_BOX]) fillTable(table, ...readRows(table));
const [row] = readRows(TplType.SUMMON);
const keyless = { ...row, 召唤类型: 199, 道具消耗: 0 };
fillTable(
  TplType.SUMMON,
  ...readRows(TplType.SUMMON),
  { ...keyless, ID: 998, 对应宝箱id: 201001, 最大批量次数: 10 },
  { ...keyless, ID: 999, 对应宝箱id: 201002, 最大批量次数: '' },
);
const message = vi.spyOn(SendMsgTools, 'message').mockImplementation(() => {});
const told = () => message.mock.calls.splice(0).map(([text]) => text);

const drawn = 202101;
const chosen = 202103;

beforeEach(() => {
  bench.logIn();
  message.mockClear();
});

test.each([
  [3, 99, 3],
  [25, 99, 10],
  [25, 4, 4],
  [0, 99, 0],
])('of %i boxes with %i keys %i can be opened at once', async (held, keys, most) => {
  const tip = RandomBoxTip.getMe();
  const { bag } = bench.logIn();
  vi.spyOn(bag, 'getItemCountByBaseId').mockImplementation((id) => (id === drawn ? held : keys));
  tip.open(itemOf(drawn, held));
  await bench.opened(tip);
  expect([tip.view.labNum.text, tip.view.sliderVal.value]).toEqual([`开启数量:${most}`, most]);
  bench.tap(tip.view.btnAdd);
  expect(tip.Num).toBe(most);
  for (let time = 0; time < most + 1; time++) bench.tap(tip.view.btnRec);
  bench.tap(tip.view.btnDone);
  expect([tip.Num, told(), bench.sent]).toEqual([0, ['请选择使用数量'], []]);
  if (most === 0) return;
  bench.tap(tip.view.btnAdd);
  bench.tap(tip.view.btnDone);
  expect(bench.sent).toEqual([{ code: '3.62', body: { choukatype: 101, counttype: 1 } }]);
});

test('without a key the player hears which is missing, and where to get it', async () => {
  const tip = RandomBoxTip.getMe();
  const { bag } = bench.logIn();
  const ways = vi.fn();
  doors.showWaysToGet = ways;
  vi.spyOn(bag, 'getItemCountByBaseId').mockImplementation((id) => (id === drawn ? 3 : 0));
  tip.open(itemOf(drawn, 3));
  await bench.opened(tip);
  bench.tap(tip.view.btnDone);
  expect([told(), ways.mock.calls, bench.sent]).toEqual([['百宝钥匙不足'], [[202102]], []]);
  vi.spyOn(bag, 'getItemCountByBaseId').mockReturnValue(2);
  bench.call(ItemCmd.UPDATE_BAG_ITEM);
  bench.run(20);
  expect([tip.view.labNumKey.text, tip.Num]).toEqual(['2', 2]);
});

test.each([
  [201001, 3],
  [201002, 1],
])('of 3 boxes %i without a key %i are opened at once', async (box, most) => {
  const tip = RandomBoxTip.getMe();
  const { bag } = bench.logIn();
  vi.spyOn(bag, 'getItemCountByBaseId').mockReturnValue(3);
  tip.open(itemOf(box, 3));
  await bench.opened(tip);
  expect([tip.Num, tip.view.icon2.visible, tip.view.labNumKey.text]).toEqual([most, false, '']);
  bench.tap(tip.view.btnDone);
  expect(bench.sent).toEqual([{ code: '3.62', body: { choukatype: 199, counttype: most } }]);
});

async function openChoice(count: number) {
  const tip = SelectBoxTip.getMe();
  tip.open(itemOf(chosen, count));
  await bench.opened(tip);
  const { listItems, btnDone } = tip.view;
  const press = (index: number, button: 'add' | 'red') => {
    listItems.scrollTo(index);
    bench.run(20);
    bench.tap(listItems.cellOf(index)!.controls[button] as Sprite);
  };
  const counts = () => listItems.array!.map((row) => row!.count);
  return { tip, press, counts, btnDone, listItems };
}

test('boxes are shared out, and sent by the places of what is taken', async () => {
  const { tip, press, counts, btnDone, listItems } = await openChoice(5);
  bench.tap(btnDone);
  expect(told()).toEqual(['请先选择奖励']);
  for (const index of [0, 0, 0, 4, 4]) press(index, 'add');
  expect([tip.Max, listItems.cellOf(1)!.controls.add.disabled]).toEqual([0, true]);
  press(4, 'red');
  expect(listItems.cellOf(1)!.controls.add.disabled).toBe(false);
  press(4, 'add');
  bench.tap(btnDone);
  const items = [
    { itemid: 0, itemcount: 3 },
    { itemid: 4, itemcount: 2 },
  ];
  expect(bench.sent).toMatchObject([{ code: '3.39', body: { dwBaseID: chosen, items } }]);
  await openChoice(5);
  expect(counts().every((count) => count === 0)).toBe(true);
});

test('no more than ten different things are taken; what has scrolled away keeps its count', async () => {
  const { press, counts } = await openChoice(20);
  for (let index = 0; index < 10; index++) press(index, 'add');
  press(10, 'add');
  press(11, 'red');
  expect(told()).toEqual(['最多选择10种奖励', '最多选择10种奖励']);
  expect(counts()).toEqual([...Array(10).fill(1), 0, 0]);
});
