import { expect, test, vi } from 'vitest';
import events from '#sandbox/features/events';
import eventTasks from '#sandbox/features/eventTasks';
import ranks from '#sandbox/features/ranks';
import { did } from '#sandbox/players/deeds';
import { nameOf } from '#sandbox/players/people';
import { seconds } from '#sandbox/seconds';
import { clock } from '#sandbox/time/Clock';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { FeatureBench } from '#tests/FeatureBench';
import { SysRef } from '../../../SysRef';
import { FuncOpenManager } from '../../funcOpen/FuncOpenManager';
import { ManagerBase } from '../../ManagerBase';
import { ActivityManager } from '../ActivityManager';
import { LimitManager } from '../limit/LimitManager';
import { LimitLoopQuickRank, LoopQuickRankList } from './rankPages';
import { LimitLoopExpedition, LimitLoopQuick, LimitLoopTakeAway } from './taskPages';

class QuickHunts extends ManagerBase {
  override openMe = vi.fn(() => true);
}

// The event of quick battles has just begun.
clock.set('2024-01-01T00:10+08:00');

const managers = {
  funcopenManager: FuncOpenManager,
  limitManager: LimitManager,
  limitLoopQuick: LimitLoopQuick,
  limitLoopTakeAway: LimitLoopTakeAway,
  limitLoopExpedition: LimitLoopExpedition,
  limitLoopQuickRank: LimitLoopQuickRank,
  loopQuickRankList: LoopQuickRankList,
  quickHuntManager: QuickHunts as unknown as typeof SysRef.managers.quickHuntManager,
  activityMan: ActivityManager,
};
const bench = new FeatureBench(managers, [events, eventTasks, ranks]);
const guest = bench.play('t-tasks');
LoginInfo.loginRole = nameOf(guest.player);
const { limitManager, limitLoopQuick: page, limitLoopQuickRank, loopQuickRankList } = SysRef;

const openPage = async () => {
  limitManager.openByType(2, 23);
  await bench.opened(limitManager);
  bench.exchange();
  await bench.opened(page);
  bench.exchange();
};

const row = (index: number) => {
  const { labPro, btnGet, imgTips } = page.view.listRwd.cellOf(index)!.controls;
  return [labPro.text, btnGet.label, btnGet.disabled, imgTips.visible];
};

const state = (body: object) =>
  bench.notice('28.22', { mainid: 2, subid: 223, duretime: 7, begintime: seconds(), ...body });

test('a task leads to where it is done, and its reward is taken once', async () => {
  await openPage();
  expect(row(0)).toEqual(['0/3', '前往', false, false]);
  bench.tap(page.view.listRwd.cellOf(0)!.controls.btnGet);
  expect(SysRef.quickHuntManager.openMe).toHaveBeenCalled();
  guest.heard = [];
  did(guest.player, 'quickHunts', 5);
  bench.hearServer();
  expect([row(0), row(1)]).toEqual([
    ['3/3', '领取', false, true],
    ['5/8', '前往', false, false],
  ]);
  expect(limitManager.getSubTip(2, 23)).toBe(223);
  guest.heard = [];
  for (let taps = 0; taps < 2; taps++) bench.tap(page.view.listRwd.cellOf(0)!.controls.btnGet);
  bench.exchange();
  expect(guest.heard.filter(([code]) => code === '28.12')).toHaveLength(1);
  expect(row(0)).toEqual(['3/3', '已领取', true, false]);
  expect(limitManager.getSubTip(2, 23)).toBe(-1);
});

test('what the bits and the count say of a task', () => {
  const loops = (num: number) => bench.notice('13.50', { info: [{ type: 7, num }] });
  // All others are taken, so that the task stands first.
  const others = 0b11110;
  const shown = (num: number, canAwardBit: number, awardedBit: number) => {
    loops(num);
    state({ canAwardBit, awardedBit: awardedBit | others });
    return row(0);
  };
  expect(shown(2, 0, 0)).toEqual(['2/3', '前往', false, false]);
  expect(shown(4, 0, 0)).toEqual(['3/3', '领取', true, false]);
  expect(shown(4, 1, 0)).toEqual(['3/3', '领取', false, true]);
  expect(shown(4, 0, 1)).toEqual(['3/3', '已领取', true, false]);
  expect(shown(4, 1, 1)).toEqual(['3/3', '已领取', true, true]);
  // A new count shows with the next state.
  loops(1);
  expect(row(0)[0]).toBe('3/3');
});

test('events that come back give something elsewhere as long as they run', () => {
  const bonuses = () => [
    page.getExtraPayCountByQuick(),
    SysRef.limitLoopTakeAway.getExtraNeedCountByTakeAway(),
    SysRef.limitLoopExpedition.getExtraNeedCountByExpedition(),
  ];
  bench.notice('13.50', { info: [{ type: 7, num: 12 }, { type: 8 }, { type: 7, num: 1 }] });
  expect(bonuses()).toEqual([2, 20, 0]);
  bench.notice('13.50', { info: [{ type: 9 }] });
  expect(bonuses()).toEqual([0, 0, 1]);
  state({});
  expect(row(0)[0]).toBe('3/3');
  expect(row(1)[0]).toBe('8/8');
});

test('the rewards by places mark the own one, and come once however often they are told', async () => {
  await bench.open(limitLoopQuickRank);
  bench.exchange();
  const { listRank, labMyRank, listMyRwd } = limitLoopQuickRank.view;
  const own = () => [labMyRank.text, listMyRwd.array!.length > 0];
  expect(own()).toEqual(['1', true]);
  const rank = (place: number) => {
    state({ subid: 224, rank: place });
    return own();
  };
  expect([rank(7), rank(-1), rank(0), rank(500)]).toEqual([
    ['7', true],
    ['未上榜', false],
    ['未上榜', false],
    ['500', false],
  ]);
  expect(listRank.array!.map((band) => band!.rankDesc ?? band!.rank)).toEqual([
    1,
    2,
    3,
    '4-10',
    '11-30',
    '31-100',
  ]);
  state({ subid: 224, thecode: 4 });
  expect([limitLoopQuickRank.isOpen, limitManager.isOpen]).toEqual([false, true]);
  await bench.open(limitLoopQuickRank);
  page.closeMe();
  expect(limitLoopQuickRank.isOpen).toBe(false);
});

test('the rank list takes answers of its own kind only, and names as they are', async () => {
  await bench.open(loopQuickRankList);
  bench.exchange();
  const { listRank, boxMine, labValue, box0, box1 } = loopQuickRankList.view;
  const names = () => listRank.array!.map((one) => one!.name);
  expect([labValue.text, boxMine.controls.val.text, names().length]).toEqual([
    '快速作战次数',
    '5',
    1,
  ]);
  const info = [{ szName: '<b>{c:x}', dwValue: 9, btSex: 1 }];
  bench.notice('16.2', { retmsgValid: true, _type: 14, info });
  bench.notice('16.2', { retmsgValid: false, _type: 15, info });
  expect(names()).not.toContain(info[0]!.szName);
  bench.notice('16.2', { retmsgValid: true, _type: 15, info });
  expect([box0.controls.name.text, box1.controls.name.text]).toEqual(['s1.<b>{c:x}', '虚位以待']);
  expect([boxMine.controls.labRank.text, boxMine.controls.val.text]).toEqual(['未上榜', '']);
  loopQuickRankList.closeMe();
});
