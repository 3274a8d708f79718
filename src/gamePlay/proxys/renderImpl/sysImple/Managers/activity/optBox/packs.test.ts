import { expect, test, vi } from 'vitest';
import { create, storage } from '#engine';
import eventPacks from '#sandbox/features/eventPacks';
import events from '#sandbox/features/events';
import { countOf } from '#sandbox/players/bags';
import { sales } from '#sandbox/players/sales';
import { clock } from '#sandbox/time/Clock';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { FeatureBench } from '#tests/FeatureBench';
import { SysRef } from '../../../SysRef';
import { ItemGetPanel } from '../../item/ItemGetPanel';
import { ReChargeManager } from '../../recharge/ReChargeManager';
import { RechargeFrameManager } from '../../recharge/RechargeFrameManager';
import { EconomySrv } from '../../recharge/shared/EconomySrv';
import { ActivityManager } from '../ActivityManager';
import { LimitManager } from '../limit/LimitManager';
import type { RmbInfo } from '../tpl/RmbTpl';
import { OptBoxManager } from './OptBoxManager';
import { OptBoxTip } from './OptBoxTip';
import { byOffer, choiceOf, type OptPack, slotsOf } from './OptPack';

const kept = new Map<string, string>();
storage.source = () => ({
  getItem: (key) => kept.get(key) ?? null,
  setItem: (key, text) => void kept.set(key, text),
  removeItem: (key) => void kept.delete(key),
});

// Four days after the calendar of events has begun anew.
clock.set('2023-12-29T12:00+08:00');

const managers = {
  rechargeFrame: RechargeFrameManager,
  rechargeManager: ReChargeManager,
  limitManager: LimitManager,
  activityMan: ActivityManager,
};
const bench = new FeatureBench(managers, [events, eventPacks]);
const page = create(OptBoxManager, 2, 19, SysRef.limitManager);
const guest = bench.play('rich');

const free = 10_002_191;
const paid = 2191;
const ore = 203_002;

/** The cell of a pack. */
const cellOf = (id: number) => {
  const { listItem } = page.view;
  return listItem.cellOf(listItem.array!.findIndex((pack) => pack!.rTpl.id === id))!;
};

const shown = (id: number) => {
  const { done, buy, gotted, change } = cellOf(id).controls;
  return { done, buy, gotted, change };
};

const visible = (id: number) =>
  Object.entries(shown(id)).flatMap(([name, control]) => (control.visible ? name : []));

/** Picks the third thing from the only pool of a pack. */
async function pickThird(id: number): Promise<void> {
  bench.tap(shown(id).done);
  await bench.opened(OptBoxTip.getMe());
  const { view } = OptBoxTip.getMe();
  bench.tap(view.listItem2.cellOf(2)!);
  expect(view.labName.text).toBe('玄铁矿');
  bench.tap(view.btnGet);
  bench.run(300);
}

test('a purchase on another page leaves the dot of free packs', () => {
  bench.notice('28.20', { mainid: 2, infos: [{ subid: 219, isopen: 1, hasdot: 1 }] });
  bench.notice('28.15', { packinfo: { rechargeindex: 2903, boughttimes: 1 } });
  expect(SysRef.limitManager.getSubTip(2, 19)).toBe(219);
});

test('a pack is picked, taken or bought once for two taps, and picked anew for the next time', async () => {
  SysRef.limitManager.openByType(2, 19);
  await bench.opened(SysRef.limitManager);
  bench.exchange();
  await bench.opened(page);
  bench.exchange();
  vi.spyOn(ItemGetPanel.getMe(), 'showPanel').mockReturnValue(undefined as never);

  expect(visible(free)).toEqual(['done']);
  await pickThird(free);
  expect([visible(free), shown(free).buy.label]).toEqual([['buy', 'change'], '免费领取']);
  const before = countOf(guest.player, ore);
  for (let taps = 0; taps < 2; taps++) bench.tap(shown(free).buy);
  bench.exchange();
  expect(countOf(guest.player, ore) - before).toBe(10);
  expect([visible(free), page.getVal(free)]).toEqual([['gotted'], [3, 0, 0]]);

  await pickThird(paid);
  const pay = vi.spyOn(EconomySrv, 'gotoPrepay').mockReturnValue(true);
  bench.tap(shown(paid).buy);
  expect(pay.mock.lastCall).toMatchObject([{ id: paid, needMoney: 6 }, '3']);
  guest.heard = [];
  sales.sell(guest.player, paid, '3');
  bench.hearServer();
  expect(countOf(guest.player, ore) - before).toBe(50);
  expect([visible(paid), page.getVal(paid)]).toEqual([['done'], [0, 0, 0]]);

  // The same message again takes nothing back that was picked since.
  page.setVal(paid, [1, 0, 0]);
  bench.notice('28.15', { packinfo: { rechargeindex: paid, boughttimes: 1 } });
  bench.notice('28.15', { packinfo: { rechargeindex: 77, boughttimes: 1 } });
  expect(page.getVal(paid)).toEqual([1, 0, 0]);

  bench.tap(shown(paid).change);
  await bench.opened(OptBoxTip.getMe());
  // Another event ends meanwhile.
  guest.ask('28.11', 'stQueryNewOAUI', { mainid: 2 });
  const [[code, body]] = guest.heard as [[string, netData.stLeftRedDot]];
  bench.notice(code, { ...body, infos: body.infos.filter(({ subid }) => subid !== 204) });
  bench.exchange();
  expect([OptBoxTip.getMe().isOpen, page.isOpen]).toEqual([true, true]);
  SysRef.limitManager.closeMe();
  expect(OptBoxTip.getMe().isOpen).toBe(false);
});

test('a payment that is confirmed late leaves the time of another page', async () => {
  const { limitManager } = SysRef;
  limitManager.openByType(2, 2);
  await bench.opened(limitManager);
  limitManager.Time = 5000;
  bench.notice('28.15', { packinfo: { rechargeindex: paid, boughttimes: 2 } });
  expect(limitManager.view.labTime.visible).toBe(true);
  limitManager.closeMe();
});

test('nothing is sold after the end, and the window asks what is still open', async () => {
  SysRef.limitManager.openByType(2, 19);
  await bench.opened(SysRef.limitManager);
  bench.exchange();
  await bench.opened(page);
  bench.exchange();
  page.setVal(paid, [1, 0, 0]);
  const begintime = Math.floor(MyLogicData.data.serverNow) - 86_399;
  bench.notice('28.22', { mainid: 2, subid: 219, begintime, duretime: 1 });
  bench.run(2000);
  expect([page.view.labTime.text, bench.sent.splice(0)]).toMatchObject([
    '已结束',
    [{ code: '28.11', body: { mainid: 2 } }],
  ]);
  const pay = vi.spyOn(EconomySrv, 'gotoPrepay').mockReturnValue(true).mockClear();
  bench.tap(shown(paid).buy);
  expect(pay).not.toHaveBeenCalled();
  SysRef.limitManager.closeMe();
});

test('a purchase without picks costs nothing', () => {
  expect(() => sales.sell(guest.player, 2192, '1')).toThrow();
  expect(() => sales.sell(guest.player, 2192)).toThrow();
});

const pools = (...items: string[]) =>
  ({ items1: items[0] ?? '0', items2: items[1] ?? '0', items3: items[2] ?? '0' }) as RmbInfo;

const pool = '1_1_1|2_1_2|3_1_3';

test.each([
  ['two pools', pools(pool, pool), [3, 1, 0], 103],
  ['three pools', pools(pool, pool, pool), [2, 1, 3], 30_102],
  ['none', pools(), [1, 1, 1], 0],
  ['a pick that is no longer there', pools(pool), [4, 0, 0], 0],
])('the choice from %s', (_name, tpl, picks, choice) => {
  expect(choiceOf(slotsOf(tpl, picks))).toBe(choice);
});

test('free packs come first, and sold-out ones last', () => {
  const pack = (id: number, boughttimes: number) =>
    ({ rTpl: { id, limitCnt: 1 }, data: { boughttimes } }) as OptPack;
  const all = [pack(5, 0), pack(10_000_001, 0), pack(3, 1)];
  expect(all.sort(byOffer).map(({ rTpl }) => rTpl.id)).toEqual([10_000_001, 5, 3]);
});
