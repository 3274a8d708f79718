import { expect, test, vi } from 'vitest';
import type { Button } from '#engine';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { WealthType } from '#src/gamePlay/proxys/logicImpl/types/WealthType';
import { HeroBench } from '#tests/HeroBench';
import { SysRef } from '../../SysRef';
import { gemOf } from '../gem/shared/Gem';
import { ItemCmd } from '../item/ItemCmd';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { EquipComPanel } from './EquipComPanel';
import { combineAll, readChains, usablePieces } from './equipSteps';

const bench = new HeroBench({ equipComPanel: EquipComPanel });

/** Three of one make one of the next. */
const [iron, steel, silver] = [101001, 101002, 101003];
const weapons = 0;

function hold(pieces: { readonly [id: number]: number }, more: Partial<ItemRecord> = {}): void {
  const { bag } = bench.logIn();
  const listed = (id: number | string) => {
    return Array.from({ length: pieces[Number(id)] ?? 0 }, () => ({
      dwBaseId: Number(id),
      ...more,
    }));
  };
  vi.spyOn(bag, 'getItemsByBaseId').mockImplementation(listed);
}

test.each([
  ['too few', { [iron]: 2 }, [], 0],
  ['one step', { [iron]: 7 }, [[steel, 2]], 2000],
  ['on to the next step', { [iron]: 7, [steel]: 1 }, [[silver, 1]], 4000],
  [
    'steps that do not meet',
    { [iron]: 3, [silver]: 3 },
    [
      [steel, 1],
      [101004, 1],
    ],
    4000,
  ],
  ['another weapon is not made of the last one', { 101004: 9 }, [[101005, 3]], 12_000],
])('combining everything: %s', (_name, pieces, expected, cost) => {
  hold(pieces);
  const { items, gold } = combineAll(readChains()[weapons]!);
  expect(items.map(({ dwBaseId, dwCount }) => [dwBaseId, dwCount])).toEqual(expected);
  expect(gold).toBe(cost);
});

test('pieces with a gem are kept', () => {
  hold({ [iron]: 3 }, { gemTpl: gemOf(205101)!.tpl });
  expect([MyLogicData.data.bag.getItemsByBaseId(iron)!.length, usablePieces(iron)]).toEqual([3, 0]);
});

test('the dot on the workshop is lowered by a look into it, also after a lost connection', async () => {
  vi.spyOn(SysRef.funcopenManager, 'panelCanOpen').mockReturnValue(true);
  bench.notice('baseLoadingOk');
  hold({ [iron]: 3 });
  MyLogicData.data.wealth.sv(WealthType.GOLD, 1000);
  const { combineManager, equipComPanel } = SysRef;
  const isMarked = () => RDBinder.hasSender(equipComPanel, RDType.COMBINE);
  for (const login of ['first', 'second']) {
    bench.notice('2.47');
    bench.run(1000);
    expect([login, isMarked()]).toEqual([login, true]);
    await bench.open(equipComPanel);
    expect([login, isMarked()]).toEqual([login, false]);
    combineManager.closeMe();
  }
});

test('new gold marks what can be combined; it leaves the chosen count, and so do new pieces', async () => {
  vi.spyOn(SysRef.funcopenManager, 'panelCanOpen').mockReturnValue(true);
  bench.notice('baseLoadingOk');
  hold({ [iron]: 7 });
  await bench.open(SysRef.equipComPanel);
  const { listEquip, btnDecrease, labCnt } = SysRef.equipComPanel.view;
  const shown = () => [listEquip.array![0]!.tip, labCnt.text];
  bench.tap(btnDecrease);
  expect(shown()).toEqual([false, '1']);
  MyLogicData.data.wealth.sv(WealthType.GOLD, 1000);
  bench.call('updateBagWealth');
  expect(shown()).toEqual([true, '1']);
  hold({ [iron]: 13 });
  bench.call(ItemCmd.UPDATE_BAG_ITEM, { type: ItemCmd.SUB_ADD_OR_UPDATE });
  expect(labCnt.text).toBe('1');
});

test('two quick taps combine once, and forge once; after a refusal the next tap counts', async () => {
  bench.play('rich');
  const { equipComPanel, runeForge } = SysRef;
  vi.spyOn(SysRef.funcopenManager, 'panelCanOpen').mockReturnValue(true);
  vi.spyOn(MyLogicData, 'getLevel').mockReturnValue(99);
  hold({ [iron]: 7 });
  const asksOnce = (button: Button, code: string) => {
    bench.tap(button);
    bench.tap(button);
    expect(bench.sent.splice(0)).toMatchObject([{ code }]);
  };
  await bench.open(equipComPanel);
  asksOnce(equipComPanel.view.btnCom, '3.100');
  bench.notice('3.101', { thecode: 1 });
  asksOnce(equipComPanel.view.btnCom, '3.100');
  await bench.open(runeForge);
  bench.tap(runeForge.view.btnAuto);
  asksOnce(runeForge.view.btnFruitCom, '3.83');
  bench.loseLine();
  expect(runeForge.view.labTip.visible).toBe(true);
});
