import { expect, test, vi } from 'vitest';
import eventClimb from '#sandbox/features/eventClimb';
import events from '#sandbox/features/events';
import { did } from '#sandbox/players/deeds';
import { clock } from '#sandbox/time/Clock';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { FeatureBench } from '#tests/FeatureBench';
import { SysRef } from '../../../SysRef';
import { GameAction } from '../../Others/GameAction';
import { RDBinder } from '../../Others/RDBinder';
import { RDType } from '../../Others/RDType';
import { ActivityManager } from '../ActivityManager';
import { RiseManager } from './RiseManager';
import { RisePanel } from './RisePanel';

// The third day of the calendar of events.
clock.set('2023-12-27T12:00+08:00');

const managers = {
  riseManager: RiseManager,
  risePanel: RisePanel,
  activityMan: ActivityManager,
};
const bench = new FeatureBench(managers, [events, eventClimb]);
const guest = bench.play('t-climb');
const message = vi.spyOn(SendMsgTools, 'message');

const view = () => SysRef.risePanel.view;

const row = (index: number) => view().listTask.cellOf(index)!.controls;

const rowTexts = (index: number) => {
  const { labDesc, labPro, btnGoto, imgHasGet } = row(index);
  return [labDesc.text, labPro.text, imgHasGet.visible ? '' : btnGoto.label];
};

const happens = (what: () => void) => {
  guest.heard = [];
  what();
  bench.hearServer();
  bench.run(300);
};

const claim = (tap: () => void) => {
  tap();
  bench.exchange();
};

test('the last day that has begun is shown; one that has not stays closed', async () => {
  const { riseManager, risePanel } = SysRef;
  await bench.open(riseManager);
  bench.exchange();
  await bench.opened(risePanel);
  bench.exchange();
  const { listDay, tabType } = view();
  expect(listDay.selectedIndex).toBe(2);
  expect(listDay.cells.map(({ gray }) => gray)).toEqual([0, 0, 0, 1, 1, 1, 1].map(Boolean));
  listDay.selectedIndex = 4;
  expect([listDay.selectedIndex, message.mock.lastCall]).toEqual([2, ['活动未开启']]);
  expect(tabType.items.map(({ label }) => label)).toEqual(['冒险', '修行', '历练', '特惠']);
  expect(rowTexts(1)).toEqual(['领取冒险收益8次，积分+10', '0/8', '前往']);
  const action = vi.spyOn(GameAction, 'doAction').mockReturnValue(true);
  bench.tap(row(1).btnGoto);
  expect(action).toHaveBeenCalledWith(2);
});

test('a goal is counted at once, taken once, and stays where it is', () => {
  happens(() => did(guest.player, 'earnings', 12));
  expect(rowTexts(1)).toEqual(['领取冒险收益8次，积分+10', '8/8', '领取']);
  expect(RDBinder.tipType(RDType.RISE_TAB_1)).toBe(true);
  claim(() => bench.tap(row(1).btnGoto));
  expect(rowTexts(1)).toEqual(['领取冒险收益8次，积分+10', '', '']);
  expect(RDBinder.tipType(RDType.RISE_TAB_1)).toBe(false);
});

test('offers are bought one at a time, and some only with a VIP level', () => {
  view().tabType.selectedIndex = 3;
  bench.run(100);
  expect(rowTexts(1).slice(1)).toEqual(['剩余购买次数:2', '  200']);
  claim(() => {
    bench.tap(row(1).btnGoto);
    bench.tap(row(1).btnGoto);
  });
  expect(rowTexts(1)[1]).toBe('剩余购买次数:1');
  bench.tap(row(2).btnGoto);
  expect(message).toHaveBeenLastCalledWith('vip3才可购买');
});

test('points open boxes', () => {
  happens(() => {
    for (const deed of ['quickHunts', 'heroLevels', 'summons', 'arenaFights'] as const) {
      did(guest.player, deed, 30);
    }
  });
  const box = () => view().listRwd.cellOf(0)!;
  expect([view().labProRwd.text, box().dataSource!.state]).toEqual(['150', 'ready']);
  bench.tap(view().listRwd.cellOf(2)!.controls.btnRwd);
  expect(view().imgPreview.visible).toBe(true);
  claim(() => bench.tap(box().controls.btnRwd));
  expect(view().imgPreview.visible).toBe(false);
  expect(box().dataSource!.state).toBe('taken');
  bench.tap(box().controls.btnRwd);
  expect(message).toHaveBeenLastCalledWith('已领取过该奖励');
});

test('days that are over can still be looked at, and the boxes may be left out of the list', () => {
  const infos = [501, 502, 503].map((subid) => ({ subid, isopen: Number(subid > 501), hasdot: 0 }));
  bench.notice('28.20', { mainid: 5, infos });
  view().listDay.selectedIndex = 0;
  expect(view().listDay.selectedIndex).toBe(0);
  bench.notice('28.22', { mainid: 5, subid: 11, awardedBit: 2 });
  expect(view().listRwd.array![1]!.state).toBe('taken');
});

test('states of other events change nothing; the window closes with the plan', () => {
  const { riseManager, risePanel } = SysRef;
  bench.notice('28.22', { mainid: 6, subid: 19, awardedBit: 31 });
  bench.notice('28.22', { mainid: 5, subid: 11, thecode: 4 });
  expect(view().listRwd.array!.map((step) => step!.state)).toContain('open');
  bench.notice('28.20', { mainid: 6, infos: [] });
  expect(riseManager.isOpen).toBe(true);
  bench.notice('28.20', { mainid: 5, infos: [{ subid: 501, isopen: 0, hasdot: 0 }] });
  expect([riseManager.isOpen, risePanel.isOpen]).toEqual([false, false]);
  expect(message).toHaveBeenLastCalledWith('活动已结束');
});
