import { expect, test, vi } from 'vitest';
import { HeroBench } from '#tests/HeroBench';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';
import { ChlgBookManager } from './ChlgBookManager';

const setBtnState = vi.fn();

class Entrances extends ManagerBase {
  setBtnState = setBtnState;
}

const bench = new HeroBench({ actEntranceManager: Entrances, chlgBookManager: ChlgBookManager });

const state = (round: number, cleared: number, secVal = 1000) =>
  bench.notice('9.36', { info: { itemid: round, itemcount: cleared }, secVal });

const button = () => {
  const { btnChlg } = SysRef.chlgBookManager.view;
  return [btnChlg.label, btnChlg.disabled];
};

test('a book that was opened before its state shows it, and so a new round', async () => {
  bench.play('rich');
  const { chlgBookManager } = SysRef;
  state(0, 0);
  await bench.open(chlgBookManager);
  const chosen = () => chlgBookManager.view.listItems.selectedIndex;
  state(1, 3);
  expect([chosen(), ...button()]).toEqual([3, '挑 战', false]);
  state(2, 0);
  expect([chosen(), ...button()]).toEqual([0, '挑 战', false]);
  chlgBookManager.closeMe();
});

test('the next chapter is chosen; a refused challenge can be repeated', async () => {
  bench.play('rich');
  state(1, 3);
  const { chlgBookManager } = SysRef;
  await bench.open(chlgBookManager);
  const { listItems, btnChlg } = chlgBookManager.view;
  expect([listItems.selectedIndex, ...button()]).toEqual([3, '挑 战', false]);
  listItems.selectedIndex = 2;
  expect(button()).toEqual(['已通关', true]);
  listItems.selectedIndex = 4;
  expect(button()).toEqual(['挑 战', true]);
  listItems.selectedIndex = 3;
  bench.tap(btnChlg);
  bench.tap(btnChlg);
  expect(bench.sent.splice(0)).toHaveLength(1);
  bench.notice('2.6', { maincmd: 9, subcmd: 36, code: 4 });
  bench.tap(btnChlg);
  expect(bench.sent).toHaveLength(1);
});

test('its entrance is there while a round goes on that is not finished', () => {
  const shown = () => setBtnState.mock.lastCall?.slice(0, 2);
  state(1, 8);
  expect(shown()).toEqual([13, true]);
  state(3, 8);
  expect(shown()).toEqual([13, false]);
  state(0, 0);
  expect(shown()).toEqual([13, false]);
  // Its time is over, and nothing brings it back.
  state(1, 0, 0);
  bench.call('masterLevelChange');
  expect(shown()).toEqual([13, false]);
});
