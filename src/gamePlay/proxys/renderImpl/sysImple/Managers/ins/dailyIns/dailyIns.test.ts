import { expect, test } from 'vitest';
import feature from '#sandbox/features/dailyInstances';
import { changeValue, level } from '#sandbox/players/wealth';
import { HeroBench } from '#tests/HeroBench';
import { SysRef } from '../../../SysRef';
import { DailyInsManager } from './DailyInsManager';
import type { DailyInsInfo } from './DailyInsTpl';
import { dailyRows } from './dailyRows';

const bench = new HeroBench({ dailyInsManager: DailyInsManager }, [feature]);

const rows = [100, 200, 300].map((chlgCP, index) => ({ diff: index + 1, chlgCP }) as DailyInsInfo);

test.each([
  [0, 50, ['weak*', 'locked', 'locked']],
  [0, 150, ['fight*', 'locked', 'locked']],
  [1, 150, ['sweep*', 'weak', 'locked']],
  [1, 250, ['sweep', 'fight*', 'locked']],
  [3, 0, ['sweep', 'sweep', 'sweep*']],
])('with %i cleared and a power of %i the rows are %j', (level, power, states) => {
  const shown = dailyRows(rows, level, power);
  expect(shown.map(({ state, recommended }) => state + (recommended ? '*' : ''))).toEqual(states);
});

test('free tries come first, then those for money, then none', async () => {
  bench.play('t1');
  const { dailyInsManager } = SysRef;
  await bench.open(dailyInsManager);
  const [row] = dailyInsManager.view.listIns.array!;
  const used = (nFree: number, nBuy: number) =>
    bench.notice('7.17', { datas: [{ nType: 1, nLevel: 1, nFree, nBuy }] });
  const asked = () => bench.sent.splice(0).length;
  used(1, 0);
  dailyInsManager.challenge(row!);
  expect([asked(), dailyInsManager.hasPassed(row!.tpl.insID)]).toEqual([1, false]);
  dailyInsManager.updatePreInfo();
  expect(dailyInsManager.hasPassed(row!.tpl.insID)).toBe(true);
  used(2, 0);
  dailyInsManager.challenge(row!);
  // A box asks first.
  expect(asked()).toBe(0);
  used(2, 1);
  dailyInsManager.challenge(row!);
  expect(asked()).toBe(0);
});

test('whoever asks for a type that is locked sees the last one', async () => {
  const { player } = bench.play('t1');
  const { dailyInsManager: manager } = SysRef;
  await bench.open(manager);
  const shown = () => [manager.view.tabIns.selectedIndex, manager.view.listIns.array![0]!.tpl.type];
  manager.closeMe();
  manager.openByType(5);
  expect(shown()).toEqual([0, 1]);
  changeValue(player, level, 80);
  bench.hearServer();
  manager.closeMe();
  manager.openByType(5);
  expect(shown()).toEqual([5, 6]);
});
