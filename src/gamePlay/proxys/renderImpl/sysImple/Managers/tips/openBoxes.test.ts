import { expect, test, vi } from 'vitest';
import boxes from '#sandbox/features/boxes';
import { countOf, takeItems } from '#sandbox/players/bags';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { FeatureBench } from '#tests/FeatureBench';
import { BagManager } from '../bags/BagManager';
import { ItemGetPanel } from '../item/ItemGetPanel';
import { itemOf } from '../item/itemOf';
import { SummonManager } from '../summon/SummonManager';
import { RandomBoxTip } from './RandomBoxTip';
import { SelectBoxTip } from './SelectBoxTip';

const bench = new FeatureBench({ bagManager: BagManager, summonManager: SummonManager }, [boxes]);

const drawn = 202101;
const key = 202102;
const chosen = 202103;

test('boxes are opened one after another, and show what was in them', async () => {
  const { player } = bench.play('rich');
  const tip = RandomBoxTip.getMe();
  const prizes = ItemGetPanel.getMe();
  const before = countOf(player, drawn);
  for (let time = 1; time <= 3; time++) {
    tip.open(itemOf(drawn, before));
    await bench.opened(tip);
    bench.tap(tip.view.btnDone);
    bench.exchange();
    expect(countOf(player, drawn)).toBe(before - 10 * time);
    await bench.opened(prizes);
    prizes.closeMe();
  }
});

test('the server opens no more boxes than there are keys', () => {
  const guest = bench.play('rich');
  takeItems(guest.player, key, countOf(guest.player, key) - 3);
  guest.ask('3.62', 'pbQueryChouka', { choukatype: 101, counttype: 5 });
  expect(guest.result).toBe('3.63.10');
});

test('what was chosen is given as often as it is chosen', async () => {
  const { player } = bench.play('rich');
  const tip = SelectBoxTip.getMe();
  const before = countOf(player, 201001);
  for (let time = 1; time <= 2; time++) {
    tip.open(itemOf(chosen, 5));
    await bench.opened(tip);
    bench.tap(tip.view.listItems.cellOf(0)!.controls.add);
    bench.tap(tip.view.btnDone);
    bench.exchange();
    expect(countOf(player, 201001)).toBe(before + 10 * time);
  }
});

test('a choice that the server refuses is told', async () => {
  const { player } = bench.play('rich');
  const tip = SelectBoxTip.getMe();
  const results = vi.spyOn(SendMsgTools, 'msgByOper');
  tip.open(itemOf(chosen, 5));
  await bench.opened(tip);
  bench.tap(tip.view.listItems.cellOf(0)!.controls.add);
  bench.tap(tip.view.btnDone);
  takeItems(player, chosen, countOf(player, chosen));
  bench.exchange();
  expect(results.mock.calls).toEqual([['3.39', 2]]);
});
