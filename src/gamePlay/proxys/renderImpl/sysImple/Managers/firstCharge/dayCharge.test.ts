import { expect, test } from 'vitest';
import dayRecharges from '#sandbox/features/dayRecharges';
import { clock } from '#sandbox/time/Clock';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { FeatureBench } from '#tests/FeatureBench';
import { SysRef } from '../../SysRef';
import { DayFChargeManager } from './DayFChargeManager';

const bench = new FeatureBench({ dayFChargeMan: DayFChargeManager }, [dayRecharges]);

test('rewards of a new day are shown although the clock of the client is a little late', async () => {
  clock.set('2024-03-06T23:59:00+08:00');
  bench.play('t1');
  bench.call('funcConditionInited');
  const { data } = MyLogicData;
  const window = SysRef.dayFChargeMan;
  const rewards = async () => {
    await bench.open(window);
    return window.view.listRwds.array;
  };
  const midnight = data.openSrvSec! + 3 * 86_400;
  data.srvSysSec = midnight - 600;
  const before = await rewards();
  data.srvSysSec = midnight - 0.5;
  bench.notice('28.29', {});
  expect(window.isOpen).toBe(false);
  bench.run(1000);
  expect(await rewards()).not.toEqual(before);
});

test('a day without tiers has an empty window', async () => {
  bench.play('t2');
  bench.call('funcConditionInited');
  // A day of the server for which the table has no row.
  MyLogicData.data.openSrvSec = MyLogicData.data.srvSysSec! + 3 * 86_400;
  const window = SysRef.dayFChargeMan;
  await bench.open(window);
  const { tabFCType, listRwds, btnGet, btnCharge } = window.view;
  expect([tabFCType.items.length, listRwds.array]).toEqual([0, []]);
  expect([btnGet.visible, btnCharge.visible]).toEqual([false, true]);
});
