import { beforeEach, expect, test, vi } from 'vitest';
import dailyPacks from '#sandbox/features/dailyPacks';
import recharge from '#sandbox/features/recharge';
import vipRewards from '#sandbox/features/vipRewards';
import { sales } from '#sandbox/players/sales';
import type { Guest } from '#sandbox/testing/Guest';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SysRef } from '#src/gamePlay/proxys/renderImpl/sysImple/SysRef';
import { FeatureBench } from '#tests/FeatureBench';
import { ChoicenessManager } from '../choiceness/ChoicenessManager';
import { DailyFreePanel } from '../choiceness/DailyFreePanel';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { ReChargeManager } from './ReChargeManager';
import { RechargeFrameManager } from './RechargeFrameManager';
import { SPMallManager } from './SPMall/SPMallManager';
import { EconomySrv } from './shared/EconomySrv';
import { ReChargeData } from './shared/ReChargeData';
import { VIPTip } from './VIPTip';
import { VipGiftManager } from './vipGift/VipGiftManager';

const bench = new FeatureBench(
  {
    rechargeFrame: RechargeFrameManager,
    rechargeManager: ReChargeManager,
    vipGiftManager: VipGiftManager,
    choiceNessManager: ChoicenessManager,
    spMallManager: SPMallManager,
  },
  [recharge, dailyPacks, vipRewards],
);

let guest: Guest;
let accounts = 0;

beforeEach(() => {
  VIPTip.getMe().closeMe();
  DailyFreePanel.getMe().closeMe();
  SysRef.rechargeFrame.closeMe();
  guest = bench.play(`li-${accounts++}`);
});

/** Pays for goods, and gives the client what that brings. */
function buy(goods: number): void {
  guest.heard = [];
  sales.sell(guest.player, goods);
  bench.hearServer();
}

test('a recharge raises the VIP level, and the bonus of the goods is gone', async () => {
  await bench.open(SysRef.rechargeManager);
  const { view } = SysRef.rechargeManager;
  const shown = () => [view.labVIP.text, view.labVal.text, view.labNeedNum.text];
  expect(shown()).toEqual(['1', '60 / 300', '24']);
  const { labNeedHead, labNeedNum, labNeedUnit } = view;
  const need = [labNeedHead, labNeedNum, labNeedUnit].map(({ text }) => text).join('');
  expect(need).toBe('再充24元即可升级');
  buy(3);
  expect(shown()).toEqual(['2', '740 / 1000', '26']);
  expect([MyLogicData.VipLev, ReChargeData.Total, ReChargeData.Today]).toEqual([2, 740, 680]);
  const badges = view.listItem.array!.map((goods) => goods!.hasGet);
  expect(badges).toEqual([false, false, true, false, false, false, false, false]);
  buy(8);
  buy(8);
  expect([view.labVIP.text, view.imgNext.skin]).toEqual(['6', 'ui/vip/vip.png']);
});

test.each([
  [1, 8],
  [2, 0],
  [Number.NaN, 8],
])('for the device %i there are %i goods', async (device, count) => {
  LoginInfo.rechargeOSType = device;
  await bench.open(SysRef.rechargeManager);
  LoginInfo.rechargeOSType = 1;
  expect(SysRef.rechargeManager.view.listItem.array).toHaveLength(count);
});

test('at the highest level nothing is missing', async () => {
  bench.play('rich');
  await bench.open(SysRef.rechargeManager);
  const { labVal, progVal, boxMaxLev, labVIP, imgVIP } = SysRef.rechargeManager.view;
  expect([labVal.text, progVal.value, boxMaxLev.visible]).toEqual([
    '300000(已升至最高级)',
    1,
    false,
  ]);
  expect([labVIP.text, imgVIP.skin]).toEqual(['2', 'ui/vip/img_svip.png']);
});

test('gifts of VIP levels are taken on their pages, until no dot is left', async () => {
  const tip = VIPTip.getMe();
  await bench.open(SysRef.rechargeManager);
  bench.tap(SysRef.rechargeManager.view.btnVIP);
  await bench.opened(tip);
  const { btnGet, btnPrev, btnNext, imgTipPrev, labVIP } = tip.view;
  bench.tap(btnGet);
  // What is refused can be asked for again.
  bench.sent.length = 0;
  bench.notice('2.24', {});
  bench.run(600);
  bench.tap(btnGet);
  bench.exchange();
  expect([btnGet.label, btnGet.disabled, imgTipPrev.visible]).toEqual(['已领取', true, true]);
  expect(RDBinder.tipType(RDType.VIP)).toBe(true);
  bench.tap(btnPrev);
  bench.tap(btnGet);
  bench.exchange();
  expect([labVIP.text, btnPrev.visible]).toEqual(['VIP0特权', false]);
  expect(RDBinder.tipType(RDType.VIP)).toBe(false);
  for (let page = 0; page < 12; page++) bench.tapAt(btnNext);
  expect([labVIP.text, btnGet.label, btnNext.visible]).toEqual(['VIP10特权', 'VIP10可领取', false]);
});

test('a pack for VIP levels is sold once', async () => {
  expect(RDBinder.tipType(RDType.VIP_GIFT)).toBe(true);
  await bench.open(SysRef.vipGiftManager);
  const list = SysRef.vipGiftManager.view.listRwds;
  const states = () => list.array!.slice(0, 2).map((gift) => [gift!.canGet, gift!.hasGet]);
  expect(states()).toEqual([
    [true, false],
    [false, false],
  ]);
  expect([list.array!.length, RDBinder.tipType(RDType.VIP_GIFT)]).toEqual([10, false]);
  // The second is for a higher level.
  const [first, second] = list.cells.map((cell) => cell.childByName('done') as ScaleButton);
  for (const button of [first!, first!, second!]) bench.tap(button);
  expect(bench.sent.map(({ body }) => body)).toEqual([{ index: 1 }, { index: 2 }]);
  bench.exchange();
  expect([states()[0], MyLogicData.totalYB()]).toEqual([[true, true], 828]);
  expect([first!.disabled, second!.disabled]).toEqual([true, false]);
});

test('a page that opens the window is the only one in it', async () => {
  const ingots = vi.spyOn(SysRef.rechargeManager, 'openMe');
  SysRef.choiceNessManager.openMe();
  await bench.opened(SysRef.choiceNessManager);
  expect([ingots.mock.calls, SysRef.rechargeFrame.view.tabRecharge.selectedIndex]).toEqual([[], 2]);
});

test('the packs of the day are sold as they are shown, also when the next day has begun', async () => {
  const sell = vi.spyOn(EconomySrv, 'rechargeGoods').mockReturnValue(true);
  await bench.open(SysRef.choiceNessManager);
  const { btn4 } = SysRef.choiceNessManager.view;
  bench.tap(btn4);
  MyLogicData.data.srvSysSec! += 86_400;
  bench.tap(btn4);
  const [[today], [later]] = sell.mock.calls as [[number], [number]];
  expect(later).toBe(today);
  sell.mockRestore();
});

test('packs of the day are sold one by one and all at once, as often as allowed', async () => {
  await bench.open(SysRef.choiceNessManager);
  const { listItem, labCount, btn4 } = SysRef.choiceNessManager.view;
  const counts = () => listItem.array!.map((pack) => pack!.count);
  const [single] = listItem.array!;
  expect([counts(), labCount.text]).toEqual([[0, 0, 0], '限购2次']);
  buy(single!.rechargeid);
  buy(single!.rechargeid + 3);
  expect([counts(), labCount.text, btn4.disabled]).toEqual([[2, 1, 1], '限购1次', false]);
  buy(single!.rechargeid + 3);
  expect([counts(), btn4.disabled]).toEqual([[3, 2, 2], true]);
  expect(() => buy(single!.rechargeid)).toThrow('2');
});

test('the daily reward of the VIP level is taken once', async () => {
  await bench.open(SysRef.choiceNessManager);
  expect(RDBinder.tipType(RDType.CHOICENESS_FREE)).toBe(true);
  bench.tap(SysRef.choiceNessManager.view.btnDaily);
  const panel = DailyFreePanel.getMe();
  await bench.opened(panel);
  const { btnGet, btnNext, btnPrev, labVip } = panel.view;
  const shown = () => [labVip.text, btnGet.visible, btnGet.disabled, btnPrev.visible];
  expect(shown()).toEqual(['VIP1', true, false, false]);
  bench.tap(btnGet);
  bench.exchange();
  expect(shown()).toEqual(['VIP1', true, true, false]);
  expect(RDBinder.tipType(RDType.CHOICENESS_FREE)).toBe(false);
  bench.tap(btnNext);
  expect(shown()).toEqual(['VIP2', false, true, true]);
  bench.notice('28.29');
  expect([panel.isOpen, SysRef.rechargeFrame.isOpen]).toEqual([false, false]);
});

test('privileges count from their purchase on', async () => {
  const mall = SysRef.spMallManager;
  const quick = () =>
    [0, 5, 1].map((type) => [mall.getValueByType(type), mall.getTimeByType(type)]);
  expect(quick()).toEqual([
    [0, 0],
    [0, 0],
    [0, 0],
  ]);
  await bench.open(mall);
  bench.tap(mall.view.listItem.cells[0]!.childByName('btnBuy')!);
  bench.exchange();
  const end = mall.getTimeByType(0);
  expect(end - MyLogicData.data.serverNow).toBeGreaterThan(7 * 86_400);
  buy(432);
  buy(431);
  expect(quick()).toEqual([
    [2, end],
    [3, end],
    [1, mall.getTimeByType(1)],
  ]);
});

test('without a VIP level the daily rewards can only be looked at', async () => {
  bench.play('new');
  expect(RDBinder.tipType(RDType.CHOICENESS_FREE)).toBe(false);
  await bench.open(SysRef.choiceNessManager);
  bench.tap(SysRef.choiceNessManager.view.btnDaily);
  const panel = DailyFreePanel.getMe();
  await bench.opened(panel);
  expect([panel.view.labVip.text, panel.view.btnGet.visible]).toEqual(['VIP1', false]);
});

test('levels and packs that the tables lack, and messages that come twice, break no page', async () => {
  const pages = [SysRef.rechargeManager, SysRef.vipGiftManager, SysRef.choiceNessManager];
  const infos = [{ itemid: 9999, itemcount: 1, endtime: -1 }];
  for (const page of [...pages, SysRef.spMallManager]) {
    await bench.open(page);
    for (const viplevel of [99, 2, 2]) bench.notice('2.22', { viplevel, vipexp: 500 });
    bench.notice('13.35', { infos });
    bench.notice('28.56', { infos: [{ tequanmallid: 9999, endtime: 1 }] });
    expect([page.isOpen, SysRef.rechargeFrame.isOpen]).toEqual([true, true]);
  }
  expect([MyLogicData.VipLev, SysRef.spMallManager.getValueByType(0)]).toEqual([2, 0]);
});

test('the badge of a first purchase goes with it, whichever message comes last', async () => {
  bench.play('t1');
  await bench.open(SysRef.rechargeManager);
  const badges = () => SysRef.rechargeManager.view.listItem.array!.map((offer) => !offer!.hasGet);
  expect(badges().slice(0, 2)).toEqual([true, true]);
  bench.notice('2.14', { logs: 0b10 });
  expect(badges().slice(0, 2)).toEqual([false, true]);
});
