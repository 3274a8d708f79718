import { beforeEach, expect, test, vi } from 'vitest';
import takeaway from '#sandbox/features/takeaway';
import { changeValue, energy, ingots, wealthOf } from '#sandbox/players/wealth';
import type { Guest } from '#sandbox/testing/Guest';
import { clock } from '#sandbox/time/Clock';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { HeroBench } from '#tests/HeroBench';
import { SysRef } from '../../SysRef';
import { HuntHeadManager } from '../combat/stage/HuntHeadManager';
import { ItemGetPanel } from '../item/ItemGetPanel';
import { MessageBox } from '../messageBox/MessageBox';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { RechargeFrameManager } from '../recharge/RechargeFrameManager';
import { SPMallManager } from '../recharge/SPMall/SPMallManager';
import { type OrderEntry, speedUpPrice } from './OrderEntry';
import { OrderManager } from './OrderManager';
import { OrderSendPanel } from './OrderSendPanel';

const managers = {
  huntHeadManager: HuntHeadManager,
  rechargeFrame: RechargeFrameManager,
  spMallManager: SPMallManager,
  orderManager: OrderManager,
};
const bench = new HeroBench(managers, [takeaway]);
const { message } = SendMsgTools;
const told = vi.spyOn(SendMsgTools, 'message').mockImplementation(message);
const panel = () => OrderSendPanel.getMe();

let guest: Guest;
let accounts = 0;

beforeEach(() => {
  clock.set('2024-03-06T12:30+08:00');
  // The plainest orders, which any crew can take.
  const luck = vi.spyOn(Math, 'random').mockReturnValue(0);
  guest = bench.play(`rich-order${++accounts}`);
  luck.mockRestore();
});

const view = () => SysRef.orderManager.view;
const orders = () => view().listOrder.array!.map((order) => order!);
const controls = (index: number) => view().listOrder.cellOf(index)!.controls;

/** Chooses a crew for the first order and sends it out, with two taps. */
async function sendFirst(): Promise<OrderEntry> {
  const [first] = orders();
  bench.tap(controls(0).btnGet);
  await bench.opened(panel());
  bench.tap(panel().view.btnSendAuto);
  for (let taps = 0; taps < 2; taps++) bench.tap(panel().view.btnSend);
  bench.exchange();
  return first!;
}

test('the window stays closed where the page does not open it', () => {
  const { gameArgs } = globalThis;
  globalThis.gameArgs = {};
  SysRef.orderManager.openMe();
  globalThis.gameArgs = gameArgs;
  expect([SysRef.orderManager.isOpen, told.mock.lastCall]).toEqual([false, ['敬请期待']]);
});

test('heroes go out once, and bring the reward once', async () => {
  await bench.open(SysRef.orderManager);
  const before = wealthOf(guest.player, energy);
  const { tpl } = await sendFirst();
  expect(before - wealthOf(guest.player, energy)).toBe(tpl.energy);
  expect([panel().isOpen, told.mock.lastCall![0]]).toEqual([false, '派遣成功']);
  expect(SysRef.orderManager.OnWayFellow.length).toBeGreaterThan(0);
  expect(orders().at(-1)).toMatchObject({ tpl, order: 0 });
  expect(RDBinder.tipType(RDType.ORDER_TIP)).toBe(false);

  clock.move(tpl.time + 1);
  bench.run(1000 * (tpl.time + 1));
  expect([RDBinder.tipType(RDType.ORDER_TIP), view().btnGetAll.visible]).toEqual([true, true]);
  expect(SysRef.orderManager.OnWayFellow).toEqual([]);
  const show = vi.spyOn(ItemGetPanel.getMe(), 'showPanel').mockReturnValue(undefined as never);
  told.mockClear();
  for (let taps = 0; taps < 2; taps++) bench.tap(controls(0).btnFinish);
  bench.exchange();
  expect(told).not.toHaveBeenCalled();
  expect([show.mock.calls.length, orders().length]).toEqual([1, 5]);
  expect(RDBinder.tipType(RDType.ORDER_TIP)).toBe(false);
  show.mockRestore();
});

test('a meal arrives at once for ingots, which two answers take only once', async () => {
  await bench.open(SysRef.orderManager);
  const { tpl } = await sendFirst();
  const ask = vi.spyOn(MessageBox, 'showMsg').mockReturnValue(undefined as never);
  const before = wealthOf(guest.player, ingots);
  SysRef.orderManager.speedUp(orders().at(-1)!);
  for (let times = 0; times < 2; times++) ask.mock.lastCall![1]!(undefined as never);
  ask.mockRestore();
  bench.exchange();
  expect(before - wealthOf(guest.player, ingots)).toBe(speedUpPrice(tpl.time));
  expect(orders()[0]).toMatchObject({ tpl, order: 2 });
});

test('the list stays where it is when an order arrives that could not be hurried', async () => {
  await bench.open(SysRef.orderManager);
  const { tpl } = await sendFirst();
  const ask = vi.spyOn(MessageBox, 'showMsg').mockReturnValue(undefined as never);
  SysRef.orderManager.speedUp(orders().at(-1)!);
  changeValue(guest.player, ingots, -wealthOf(guest.player, ingots));
  ask.mock.lastCall![1]!(undefined as never);
  ask.mockRestore();
  bench.exchange();
  const scroll = vi.spyOn(view().listOrder, 'scrollTo');
  clock.move(tpl.time + 1);
  bench.run(1000 * (tpl.time + 1));
  expect([orders()[0]!.order, scroll.mock.calls]).toEqual([2, []]);
});

test('the free refreshes come first; what is rare is not lost without a question', async () => {
  await bench.open(SysRef.orderManager);
  const ask = vi.spyOn(MessageBox, 'showMsg').mockImplementation((_text, then) => {
    then!(undefined as never);
    return undefined as never;
  });
  for (let times = 0; times < 3; times++) {
    const rare = orders().some(({ tpl }) => tpl.quality >= 2);
    ask.mockClear();
    bench.tap(view().btnRefresh);
    bench.exchange();
    expect(ask.mock.calls.length > 0).toBe(rare);
  }
  ask.mockRestore();
  const { btnRefresh, btnRefreshItem, btnRefreshYB } = view();
  const shown = [btnRefresh, btnRefreshItem, btnRefreshYB].map(({ visible }) => visible);
  expect(shown).toEqual([false, true, false]);
  bench.notice('9.14', { dailyVal: 3, infos: [{ nID: 9999, nIndex: 1 }], ings: [] });
  expect([orders(), view().labNull.visible]).toEqual([[], true]);
});
