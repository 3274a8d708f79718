import { expect, test, vi } from 'vitest';
import eventRecharge from '#sandbox/features/eventRecharge';
import events from '#sandbox/features/events';
import { countRecharge } from '#sandbox/players/recharges';
import { FeatureBench } from '#tests/FeatureBench';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';
import { ActivityManager } from './ActivityManager';
import { LimitManager } from './limit/LimitManager';
import { SuperChargeDerive } from './limit/SuperChargeDerive';

class Entrances extends ManagerBase {
  setBtnState = vi.fn();
}

const managers = {
  actEntranceManager: Entrances,
  limitManager: LimitManager,
  superChargeDerive: SuperChargeDerive,
  activityMan: ActivityManager,
};
const bench = new FeatureBench(managers, [events, eventRecharge]);

test('rewards for recharges are taken in their place, and stand last from the next visit on', async () => {
  const guest = bench.play('rich');
  const { limitManager, superChargeDerive: page } = SysRef;
  await bench.open(limitManager);
  bench.exchange();
  await bench.until(() => page.isOpen);
  bench.exchange();
  guest.heard = [];
  countRecharge(guest.player, 155);
  bench.hearServer();
  const { listRwd } = page.view;
  const cell = (index: number) => {
    const { pro, btnGet, tip } = listRwd.cellOf(index)!.controls;
    return [pro.text, pro.color, btnGet.label, btnGet.disabled, tip.visible];
  };
  expect(cell(0)).toEqual(['15.5/6', '#00ff00', '领取', false, true]);
  expect(cell(1)).toEqual(['15.5/30', '#ff0000', '领取', true, false]);
  bench.tap(listRwd.cellOf(0)!.controls.btnGet);
  bench.exchange();
  expect(cell(0)).toEqual(['15.5/6', '#00ff00', '已领取', true, false]);
  bench.notice('28.22', { mainid: 2, subid: 9, dbindexvalue: 1 });
  bench.notice('28.22', { mainid: 2, subid: 204, thecode: 4 });
  expect(cell(0)[0]).toBe('15.5/6');
  page.closeMe();
  await bench.open(page);
  bench.exchange();
  expect(listRwd.array!.map((step) => step!.tpl.subID)).toEqual([2, 3, 4, 5, 6, 1]);
});
