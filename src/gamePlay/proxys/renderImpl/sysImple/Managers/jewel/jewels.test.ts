import { expect, test, vi } from 'vitest';
import jewels from '#sandbox/features/jewels';
import { countOf } from '#sandbox/players/bags';
import { give } from '#sandbox/players/rewards';
import { ItemHandler } from '#src/gamePlay/proxys/logicImpl/handlers/ItemHandler';
import { HeroBench } from '#tests/HeroBench';
import { SysRef } from '../../SysRef';
import { CardTool } from '../card/cardBase/CardTool';
import { EquipComPanel } from '../combine/EquipComPanel';
import { EquipType } from '../item/EquipType';
import { ItemGetPanel } from '../item/ItemGetPanel';
import { JewelCombManager } from './JewelCombManager';
import { JewelTip } from './JewelTip';

const bench = new HeroBench({ equipComPanel: EquipComPanel, jewCombMan: JewelCombManager }, [
  jewels,
]);
const inBag = 3;
const jewel = {
  i64Id: 77,
  dwBaseId: 102001,
  dwCount: 1,
  Location: { btLocation: inBag, btTableID: 0, btIndex: 0 },
};

test('the window and the tip below it follow a worn jewel from level to level', async () => {
  bench.play('t1');
  const hear = (gemstoneID: number) => {
    const worn = { i64ItemID: jewel.i64Id, dwBaseID: jewel.dwBaseId, gemstoneID };
    bench.notice('3.25', { cardequips: [worn] });
    bench.notice('3.24', { theitems: [{ cardonlyid: 1001, itemonlyids: [jewel.i64Id] }] });
  };
  hear(0);
  const worn = CardTool.getEquip(1001, EquipType.JEWEL)!;
  const tip = JewelTip.getMe();
  const { jewIntensMan } = SysRef;
  tip.openTips(worn, true, false);
  jewIntensMan.open(worn);
  await bench.until(() => tip.isOpen && jewIntensMan.isOpen);
  for (const newilev of [1, 2]) {
    bench.notice('3.107', { itemonlyid: jewel.i64Id, cardonlyid: 1001, newilev });
    hear(newilev);
  }
  const { htmlName1, btnIntens } = jewIntensMan.view;
  expect([htmlName1.innerHTML, tip.view.labIntens.text]).toEqual([
    expect.stringContaining('+2'),
    '+2',
  ]);
  // The price of the next level has to be seen first.
  bench.run(300);
  bench.tap(btnIntens);
  bench.tap(btnIntens);
  expect(bench.sent).toHaveLength(1);
  bench.notice('3.107', { thecode: 2 });
  expect(btnIntens.disabled).toBe(false);
  // A level whose message is lost with the connection shows at the next opening.
  bench.loseLine();
  expect([jewIntensMan.isOpen, tip.isOpen]).toEqual([false, false]);
});

test('the window follows the jewel when the bag gets a new record of it', async () => {
  const data = bench.logIn();
  const items = new ItemHandler(data);
  const update = (param1: number) =>
    items.handleItemUpdate({ btPosition: inBag, item: { ...jewel, param1 } });
  const { jewIntensMan } = SysRef;
  update(0);
  jewIntensMan.open(data.bag.items.get(jewel.i64Id)!);
  await bench.until(() => jewIntensMan.isOpen);
  update(1);
  bench.notice('3.107', { itemonlyid: jewel.i64Id, newilev: 2 });
  expect(jewIntensMan.view.htmlName1.innerHTML).toContain('+2');
});

test('a jewel is made of the materials in the bag, one for two quick taps', async () => {
  const { player } = bench.play('t1');
  vi.spyOn(SysRef.funcopenManager, 'panelCanOpen').mockReturnValue(true);
  const { jewCombMan } = SysRef;
  await bench.open(jewCombMan);
  const { listItems, btnComb, box1, box2, box3, box4 } = jewCombMan.view;
  const shown = () => [btnComb.disabled, box1.visible, box2.visible, box3.visible, box4.visible];
  expect(shown()).toEqual([true, false, false, false, false]);
  bench.tap(listItems.cellOf(0)!);
  expect(shown()).toEqual([false, true, true, true, true]);
  const { id, cost } = listItems.array![0]!.recipe;
  give(player, cost);
  bench.hearServer();
  const before = countOf(player, id);
  bench.tap(btnComb);
  bench.tap(btnComb);
  bench.exchange();
  expect(countOf(player, id) - before).toBe(1);
  await bench.opened(ItemGetPanel.getMe());
});
