import { expect, test } from 'vitest';
import { ItemHandler } from '#src/gamePlay/proxys/logicImpl/handlers/ItemHandler';
import { HeroBench } from '#tests/HeroBench';
import { SysRef } from '../../SysRef';

const bench = new HeroBench();
const inBag = 3;
const jewel = {
  i64Id: 77,
  dwBaseId: 102001,
  dwCount: 1,
  Location: { btLocation: inBag, btTableID: 0, btIndex: 0 },
};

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
