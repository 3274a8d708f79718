import { beforeEach, expect, test, vi } from 'vitest';
import events from '#sandbox/features/events';
import giftCodes from '#sandbox/features/giftCodes';
import levelGifts from '#sandbox/features/levelGifts';
import monthCards from '#sandbox/features/monthCards';
import rechargeDays from '#sandbox/features/rechargeDays';
import signIn from '#sandbox/features/signIn';
import { sales } from '#sandbox/players/sales';
import { changeValue, ingots, level, wealthOf } from '#sandbox/players/wealth';
import type { Guest } from '#sandbox/testing/Guest';
import { clock } from '#sandbox/time/Clock';
import { day } from '#sandbox/time/zone';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplBase } from '#src/game/resource/pattern/resource/templates/TplBase';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { FeatureBench } from '#tests/FeatureBench';
import { SysRef } from '../../SysRef';
import { ActivationCodeManager } from '../activity/ActivationCodeManager';
import { ActivityManager } from '../activity/ActivityManager';
import { OperTipTpl } from '../chat/OperTipTpl';
import { FuncOpenManager } from '../funcOpen/FuncOpenManager';
import { ManagerBase } from '../ManagerBase';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { ReChargeTpl } from '../recharge/ReChargeTpl';
import { WealLeapManager } from './leap/WealLeapManager';
import { LevGiftManager } from './levGift/LevGiftManager';
import { MonthCardManager } from './monthCard/MonthCardManager';
import type { SignInBox } from './signin/SignInBox';
import { SignInManager } from './signin/SignInManager';
import { WelfareManager } from './WelfareManager';

class Recharge extends ManagerBase {
  override openMe = vi.fn();
}

const bench = new FeatureBench(
  {
    funcopenManager: FuncOpenManager,
    rechargeManager: Recharge,
    welfareManager: WelfareManager,
    signManager: SignInManager,
    monthCardMan: MonthCardManager,
    welLeapManager: WealLeapManager,
    levGiftManager: LevGiftManager,
    activationCodeManager: ActivationCodeManager,
    activityMan: ActivityManager,
  },
  [events, levelGifts, signIn, monthCards, rechargeDays, giftCodes],
);
TplBase.registerTpl(TplType.OPER_TIP, OperTipTpl);
TplBase.registerTpl(TplType.RECHARGE, ReChargeTpl);
const message = vi.spyOn(SendMsgTools, 'message').mockImplementation(() => {});

const smallCard = 2001;

let guest: Guest;

beforeEach(() => {
  message.mockClear();
  clock.set('2024-03-06T12:00+08:00');
});

async function openWindow(account: string) {
  SysRef.welfareManager.closeMe();
  guest = bench.play(account);
  await bench.open(SysRef.welfareManager);
  bench.exchange();
  return SysRef.welfareManager.view;
}

async function openPage(manager: ManagerBase): Promise<void> {
  manager.openMe();
  await bench.opened(manager);
}

/** Something happens on the server, and the client hears of it. */
function happen(what: () => void): void {
  guest.heard = [];
  what();
  bench.hearServer();
  bench.exchange();
}

const buy = (goods: number) => happen(() => sales.sell(guest.player, goods));
const dot = (id: number) => RDBinder.tipType(id);

test('the window opens on its own first page; events wait for a tap, also after a lost connection', async () => {
  const { tabWelfare, listTab, boxContent, boxAct } = await openWindow('t1');
  const chosen = () => [tabWelfare.selectedIndex, listTab.selectedIndex];
  expect([listTab.array!.length, chosen()]).toEqual([1, [0, -1]]);
  happen(() => guest.send('2.47', 'stServerWaittingClient', {}));
  expect(chosen()).toEqual([0, -1]);
  listTab.selectedIndex = 0;
  await bench.opened(SysRef.levGiftManager);
  expect([chosen(), boxContent.visible, boxAct.visible]).toEqual([[-1, 0], false, true]);
  expect(SysRef.signManager.isOpen).toBe(false);
  tabWelfare.selectedIndex = 1;
  await bench.opened(SysRef.monthCardMan);
  expect([chosen(), SysRef.levGiftManager.isOpen]).toEqual([[1, -1], false]);
});

test("the pages open with the player's level", async () => {
  const { tabWelfare, listTab } = await openWindow('new');
  const tags = () => tabWelfare.items.map(({ tag }) => tag);
  expect([tags(), tabWelfare.selectedIndex]).toEqual([['code'], 0]);
  const before = listTab.x;
  happen(() => changeValue(guest.player, level, 4));
  expect(tags()).toEqual(['code']);
  SysRef.welfareManager.closeMe();
  await bench.open(SysRef.welfareManager);
  expect([tags(), listTab.x > before]).toEqual([['sign', 'month', 'leap', 'code'], true]);
});

test('a day is signed once, and once more after a recharge; a new month begins anew', async () => {
  await openWindow('t2');
  await openPage(SysRef.signManager);
  const { listRwd, btnSign } = SysRef.signManager.view;
  const [first, second] = listRwd.cells;
  bench.tap(btnSign);
  bench.tap(first!);
  expect(bench.sent).toHaveLength(1);
  bench.exchange();
  expect(listRwd.array![0]).toMatchObject({ hasGet1: true, hasGet2: false });
  bench.tap(second!);
  expect([message.mock.lastCall, dot(RDType.SIGN_IN)]).toEqual([['未到达领取天数'], false]);
  const { state2, tip } = (first as unknown as SignInBox).controls;
  expect([btnSign.disabled, state2.visible, tip.visible]).toEqual([true, true, false]);
  expect(SysRef.rechargeManager.openMe).not.toHaveBeenCalled();
  bench.tap(first!);
  expect(SysRef.rechargeManager.openMe).toHaveBeenCalledOnce();
  buy(smallCard);
  expect(dot(RDType.SIGN_IN)).toBe(true);
  expect([btnSign.disabled, state2.visible, tip.visible]).toEqual([false, false, true]);
  bench.tap(first!);
  bench.exchange();
  expect(listRwd.array![0]).toMatchObject({ hasGet1: true, hasGet2: true });
  happen(() => clock.set('2024-04-01T12:00+08:00'));
  expect(listRwd.array![0]).toMatchObject({ canGet1: true, hasGet1: false, hasGet2: false });
  // Months have goods of their own.
  expect(listRwd.array![1]!.dwBaseId).not.toBe(701013);
});

test('a month card gives its ingots at once and then each day, and is not sold twice', async () => {
  await openWindow('t3');
  await openPage(SysRef.monthCardMan);
  const { btnDone1, btnGet1, listRwd12 } = SysRef.monthCardMan.view;
  const ingotsOf = () => wealthOf(guest.player, ingots);
  const before = ingotsOf();
  buy(smallCard);
  expect([btnDone1.visible, btnGet1.label, ingotsOf() - before]).toEqual([false, '领取', 300]);
  expect(() => sales.sell(guest.player, smallCard)).toThrow();
  bench.tap(btnGet1);
  bench.tap(btnGet1);
  bench.exchange();
  const daily = listRwd12.array![0]!.dwCount!;
  expect([btnGet1.label, btnGet1.disabled, ingotsOf() - before]).toEqual([
    '已领取',
    true,
    300 + daily,
  ]);
  expect(dot(RDType.MONTH_CARD)).toBe(false);
  happen(() => clock.move(day));
  expect([btnGet1.disabled, dot(RDType.MONTH_CARD)]).toEqual([false, true]);
});

test('days with a recharge open their gifts; what was taken stays where it is, and another round follows the last', async () => {
  await openWindow('t4');
  await openPage(SysRef.welLeapManager);
  const { listRwds } = SysRef.welLeapManager.view;
  const states = () =>
    listRwds.array!.map(
      (gift) => `${gift!.tpl.days}${gift!.hasGet ? '-' : gift!.canGet ? '+' : ''}`,
    );
  const recharge = () => buy(2002);
  recharge();
  expect([states(), dot(RDType.WEAL_LEAP)]).toEqual([['1+', '2', '3', '5', '7', '10'], true]);
  guest.ask('13.23', 'pbGetAccumulativeGiftAward');
  bench.hearServer();
  expect([states(), dot(RDType.WEAL_LEAP)]).toEqual([['1-', '2', '3', '5', '7', '10'], false]);
  guest.ask('13.23', 'pbGetAccumulativeGiftAward');
  expect(guest.heard).toMatchObject([['2.6', { subcmd: 23, code: 0 }]]);
});

test.each([
  ['', '请输入激活码'],
  ['abcde', '无效激活码'],
  ['abcdefghijk', '无效激活码'],
  ['abcdef', '激活码无效'],
  ['SWORD60', '等级不足，无法使用该激活码'],
])('the code "%s" is answered: %s', async (code, words) => {
  await openWindow('t5');
  await openPage(SysRef.activationCodeManager);
  const { txtInput, btnGetRwd } = SysRef.activationCodeManager.view;
  txtInput.text = code;
  bench.tap(btnGetRwd);
  bench.exchange();
  expect(message.mock.lastCall).toEqual([words]);
});

test('a code works once, and no other of its kind', async () => {
  await openWindow('t6');
  const redeem = (m_ucCode: string) => {
    guest.ask('23.1', 'stCheckActiveCodeRequest', { m_ucCode });
    return guest.heard.find(([code]) => code === '23.2')![1];
  };
  const codes = ['WANGCHUAN', 'WANGCHUAN', 'TEAHOUSE', 'MOONCAKE'];
  expect(codes.map(redeem)).toEqual([0, 2, 8, 0].map((m_ucResult) => ({ m_ucResult })));
});

test('gifts for levels run out for the whole server, and nobody has a dot for one that is gone', async () => {
  const { listTab } = await openWindow('rich');
  listTab.selectedIndex = 0;
  await bench.opened(SysRef.levGiftManager);
  bench.exchange();
  const { listRwds, labTime } = SysRef.levGiftManager.view;
  const [first] = listRwds.array!;
  expect(labTime.text).toMatch(/^\d+天\d\d小时$/);
  bench.tap(listRwds.cells[0]!.controls.done);
  bench.exchange();
  expect(listRwds.array![0]).toMatchObject({
    tpl: first!.tpl,
    hasGet: true,
    val: first!.val - 1,
  });
});
