import { expect, test, vi } from 'vitest';
import { create } from '#engine';
import { setEnd } from '#sandbox/events/calendar';
import { coinsFound } from '#sandbox/events/coins';
import { eventRows } from '#sandbox/events/rows';
import eventCoinShop from '#sandbox/features/eventCoinShop';
import eventCoins from '#sandbox/features/eventCoins';
import events from '#sandbox/features/events';
import { countOf } from '#sandbox/players/bags';
import { give } from '#sandbox/players/rewards';
import { clock } from '#sandbox/time/Clock';
import { day } from '#sandbox/time/zone';
import { FeatureBench } from '#tests/FeatureBench';
import { SysRef } from '../../../../SysRef';
import { ItemGetPanel } from '../../../item/ItemGetPanel';
import { isSoldOut, mostOf } from '../../../shop/shared/Goods';
import { ActivityManager } from '../../ActivityManager';
import type { ActivitySubInfo } from '../../tpl/ActivitySubTpl';
import { NewSerManager } from '../NewSerManager';
import { goodsOf } from './AfkGoods';
import { AfkRwdActManager } from './AfkRwdActManager';
import { AfkShopManager } from './AfkShopManager';
import { ShopTip } from './ShopTip';

// The day on which the calendar of events begins anew.
clock.set('2023-12-25T11:30+08:00');

const managers = {
  newSerManager: NewSerManager,
  activityMan: ActivityManager,
};
const bench = new FeatureBench(managers, [events, eventCoins, eventCoinShop]);
const shop = create(AfkShopManager, 4, SysRef.newSerManager);
const page = create(AfkRwdActManager, 4, SysRef.newSerManager, shop);

const ticket = 204_003;
const coins = 701_022;

test('coins are exchanged once for two taps, also in the days when no more are found', async () => {
  const guest = bench.play('coins');
  expect(coinsFound(guest.player, 3600)).toBe(`${coins}_10`);
  clock.move(8 * day);
  give(guest.player, `${coins}_150`);
  bench.hearServer();
  SysRef.newSerManager.openByType(4, 2);
  await bench.opened(SysRef.newSerManager);
  bench.exchange();
  await bench.opened(page);
  bench.exchange();
  const { labEnd1, labEnd2, labNum, btnDone } = page.view;
  expect([labEnd1.text, labEnd2.text, labNum.text]).toEqual(['已结束', '1天12小时', '150']);

  vi.spyOn(ItemGetPanel.getMe(), 'showPanel').mockReturnValue(undefined as never);
  bench.tap(btnDone);
  await bench.opened(shop);
  bench.exchange();
  bench.tap(shop.view.listItem.cellOf(0)!);
  await bench.opened(ShopTip.getMe());
  const tip = ShopTip.getMe().view;
  bench.tap(tip.btnMax);
  const before = countOf(guest.player, ticket);
  for (let taps = 0; taps < 2; taps++) bench.tapAt(tip.btnBuy);
  bench.exchange();
  bench.run(10);
  expect(countOf(guest.player, ticket) - before).toBe(2);
  expect([shop.view.labNum.text, shop.view.listItem.array![0]!.bought]).toEqual(['30', 2]);
  SysRef.newSerManager.closeMe();
  expect(shop.isOpen).toBe(false);

  // The event with the coins can end before the shop does.
  setEnd(guest.player, eventRows.get(402)!, 0);
  SysRef.newSerManager.openByType(4, 2);
  await bench.opened(SysRef.newSerManager);
  bench.exchange();
  await bench.opened(page);
  expect([labEnd1.text, labEnd2.text]).toEqual(['已结束', '1天12小时']);
  bench.tap(btnDone);
  await bench.opened(shop);
  SysRef.newSerManager.closeMe();
  // The next event with coins has come to its last days, too.
  clock.move(7 * day);
  expect(coinsFound(guest.player, 3600)).toBe('');
});

const row = { subID: 2, rwd0: '204003:1', param1: 10, param2: 8, param3: 20 } as ActivitySubInfo;

test.each([
  ['some are left', 5, { awardedBit: 0, infos: [{ subid: 2, nAwardedTime: 2 }] }, 2, false, 2],
  ['only the bit is set', 1, { awardedBit: 2, infos: [{ subid: 2, nAwardedTime: 0 }] }, 1, true, 0],
  ['without a limit', 0, { awardedBit: 0, infos: [] }, 0, false, 2],
])('goods of an event: %s', (_name, limitCnt, state, bought, soldOut, most) => {
  const goods = goodsOf({ ...row, limitCnt }, state);
  expect([goods.bought, isSoldOut(goods), mostOf(goods, 2), goods.badge]).toEqual([
    bought,
    soldOut,
    most,
    '8折',
  ]);
});
