import { beforeEach, expect, test, vi } from 'vitest';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { fillItems } from '#tests/fillItems';
import { ScreenBench } from '#tests/ScreenBench';
import { OthersManager } from '../Others/OthersManager';
import { ItemTips } from '../tips/ItemTips';
import { ItemGetPanel } from './ItemGetPanel';

fillItems({ 1: { 物品名称_su8: '五个字的名' }, 2: { 物品名称_su8: '六个字的名字' } });

const bench = new ScreenBench({ othersManager: OthersManager });
const panel = ItemGetPanel.getMe();

beforeEach(() => {
  bench.logIn();
});

const items = (count: number) => Array.from({ length: count }, () => ({ dwBaseId: 1, dwCount: 1 }));

async function show(...args: Parameters<typeof panel.showPanel>): Promise<void> {
  panel.showPanel(...args);
  await bench.until(() => panel.isOpen);
}

const shown = () => (panel.view.listRwd.array as ItemRecord[]).map((item) => item.dwBaseId);

test.each([
  [0, 0, 145],
  [1, 128, 145],
  [4, 482, 145],
  [5, 483, 300],
])('%i items have a list of %i x %i', async (count, width, height) => {
  await show(items(count));
  const { listRwd } = panel.view;
  expect([listRwd.width, listRwd.height]).toEqual([width, height]);
  panel.closeMe();
});

test('one after the other, in either form, without unknown ones; a new call begins anew', async () => {
  const given = [{ itemid: 2, itemcount: 3 }, { dwBaseId: 99 }, { dwBaseId: 1 }, { dwBaseId: 2 }];
  await show(given);
  expect(shown()).toEqual([2]);
  bench.run(210);
  expect(shown()).toEqual([2, 1]);
  expect(given[0]).toEqual({ itemid: 2, itemcount: 3 });
  const [first] = panel.view.listRwd.cells;
  expect(first).toMatchObject({ dataSource: { dwCount: 3, aniPlay: false } });
  panel.showPanel([{ dwBaseId: 1 }]);
  bench.run(1000);
  expect(shown()).toEqual([1]);
  panel.closeMe();
});

test('the second button runs its callback once', async () => {
  const again = vi.fn();
  await show(items(1), 0, '', again, '再来');
  bench.run(300);
  const { btnAgain, btnConfirm } = panel.view;
  expect([btnAgain.visible, btnAgain.label, btnConfirm.x]).toEqual([true, '再来', 253]);
  bench.tap(btnAgain);
  expect([again.mock.calls.length, panel.isOpen]).toEqual([1, false]);
  await show(items(1));
  expect([btnAgain.visible, btnConfirm.x]).toEqual([false, 375]);
  panel.closeMe();
});

test('a tap on an item opens its tip, any other closes the popup', async () => {
  await show(items(1));
  bench.run(300);
  bench.tap(panel.view.listRwd.cells[0]!);
  await bench.until(() => ItemTips.getIns().isOpen);
  expect(panel.isOpen).toBe(true);
  ItemTips.getIns().closeMe();
  bench.run(300);
  bench.tapAt(panel.view.imgTitle);
  expect(panel.isOpen).toBe(false);
});
