import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { network, storage } from '#engine';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplBase } from '#src/game/resource/pattern/resource/templates/TplBase';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { PfApi } from '#src/pf/PfApi';
import { fillTable } from '#tests/fillTable';
import { ScreenBench } from '#tests/ScreenBench';
import { ReChargeTpl } from './ReChargeTpl';
import { EconomySrv } from './shared/EconomySrv';
import { ReChargeData } from './shared/ReChargeData';
import { TestRechargeManager } from './TestRechargeManager';

const bench = new ScreenBench();
TplBase.registerTpl(TplType.RECHARGE, ReChargeTpl);
fillTable(TplType.RECHARGE, { '编号|id': 5, 名称: '68元', '需要金额|needMoney': 68 });
fillTable(TplType.STRING);

const kept = new Map<string, string>();
storage.source = () => ({
  getItem: (key) => kept.get(key) ?? null,
  setItem: (key, value) => kept.set(key, value),
  removeItem: (key) => kept.delete(key),
});

const popup = TestRechargeManager.getMe();
const told = vi.spyOn(SendMsgTools, 'message').mockReturnValue();

/** The orders that have been sent; the web API answers each with what stands at its place, or not at all. */
const orders: { orderid: string; goodsid: number; serverid: number }[] = [];
let time = 0;
let answers: (string | Promise<string> | null)[] = [];

beforeEach(() => {
  globalThis.gameArgs = { testRechargeHost: 'http://pay', recharge: 'true' };
  time += 1000;
  bench.logIn({ level: 20, time });
  orders.length = 0;
  told.mockClear();
  network.fetch = async (url, options) => {
    if (url.endsWith('getBalance.php')) return Response.json({ cmd: 1, balance: 500 });
    const answer = answers[orders.length];
    orders.push(JSON.parse(String(options?.body)));
    const body = await answer;
    if (body === null) throw new Error('The connection is lost');
    return Response.json({ body });
  };
});

afterEach(() => {
  popup.closeMe();
  globalThis.gameArgs = undefined;
});

async function confirm(): Promise<void> {
  popup.recharge(5);
  await bench.opened(popup);
  bench.run(1000);
  bench.tap(popup.view.btnConfirm);
  await bench.until(() => !popup.isOpen);
  bench.run(300);
}

test('purchases keep apart, whatever is tapped between them', () => {
  const bought = vi.spyOn(PfApi.getMe(), 'checkRecharge').mockReturnValue();
  const tryAfter = (...pauses: number[]) =>
    pauses.map((pause) => {
      bench.run(pause);
      return EconomySrv.rechargeGoods(5);
    });
  expect(tryAfter(5000, 1500, 10)).toEqual([true, false, true]);
  expect(tryAfter(5000, 1000, 600)).toEqual([true, false, true]);
  expect(EconomySrv.rechargeGoods(6)).toBe(false);
  const open = globalThis.gameArgs;
  globalThis.gameArgs = { recharge: 'false' };
  expect([tryAfter(5000), told.mock.calls]).toEqual([[false], [['敬请期待']]]);
  globalThis.gameArgs = open;
  expect(tryAfter(1000, 600)).toEqual([false, true]);
  expect(bought).toHaveBeenCalledTimes(5);
});

test('an order that got no answer is sent again as the same, the next one is new', async () => {
  answers = [null, '购买成功', '购买成功'];
  await confirm();
  for (const count of [1, 2]) {
    await confirm();
    await bench.until(() => told.mock.calls.length === count);
  }
  const [lost, again, next] = orders.map(({ orderid }) => orderid);
  expect([lost === again, again === next]).toEqual([true, false]);
  expect(told.mock.calls).toEqual([['购买成功'], ['购买成功']]);
});

test('the role on a zone that a developer has typed in gets the goods', async () => {
  answers = ['购买成功'];
  LoginInfo.debugSrvID = 7;
  await confirm();
  LoginInfo.debugSrvID = 0;
  expect(orders).toMatchObject([{ serverid: 7 }]);
});

test('a late answer leaves the number to the next order, and an order that was paid is over', async () => {
  let answerFirst = (_: string) => {};
  const late = new Promise<string>((resolve) => {
    answerFirst = resolve;
  });
  answers = [late, '购买成功', null, null, null];
  await confirm();
  await confirm();
  await bench.until(() => told.mock.calls.length === 1);
  await confirm();
  answerFirst('该订单已支付');
  await bench.until(() => told.mock.calls.length === 2);
  await confirm();
  // The goods arrive without an answer.
  ReChargeData.Data = { nMoney: 680, nDayMoney: 680 };
  await confirm();
  const numbers = orders.map(({ orderid }) => orderid);
  expect(numbers.map((id) => numbers.indexOf(id))).toEqual([0, 0, 2, 2, 4]);
});

test.each([
  ['below level 20', 19, 'http://pay', '20级后才能使用'],
  ['without a host', 20, '', '获取测试金余额失败'],
])('nothing is paid %s', async (_case, level, testRechargeHost, text) => {
  globalThis.gameArgs = { testRechargeHost };
  bench.logIn({ level, time });
  popup.recharge(5);
  await bench.opened(popup);
  bench.run(1000);
  bench.tap(popup.view.btnConfirm);
  expect([told.mock.lastCall, orders]).toEqual([[text], []]);
});
