import { expect, test } from 'vitest';
import { ItemHandler } from '#src/gamePlay/proxys/logicImpl/handlers/ItemHandler';
import { HeroBench } from '#tests/HeroBench';
import { SysRef } from '../../SysRef';
import { CardTool } from '../card/cardBase/CardTool';
import { EquipType } from '../item/EquipType';
import { JewelTip } from './JewelTip';

const bench = new HeroBench();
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
  expect(jewIntensMan.view.htmlName1.innerHTML).toContain('+2');
  expect(tip.view.labIntens.text).toBe('+2');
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
