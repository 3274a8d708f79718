import { beforeEach, describe, expect, test, vi } from 'vitest';
import fashionShop from '#sandbox/features/fashionShop';
import limitShop from '#sandbox/features/limitShop';
import quotaPacks from '#sandbox/features/quotaPacks';
import { sales } from '#sandbox/players/sales';
import { skins } from '#sandbox/players/skins';
import { gold, wealthOf } from '#sandbox/players/wealth';
import type { Guest } from '#sandbox/testing/Guest';
import { clock } from '#sandbox/time/Clock';
import { day } from '#sandbox/time/zone';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { FeatureBench } from '#tests/FeatureBench';
import { SysRef } from '../../../SysRef';
import { FuncOpenManager } from '../../funcOpen/FuncOpenManager';
import { CardShopManager } from './CardShopManager';
import { FashionShopManager } from './FashionShopManager';
import type { FashionShopInfo } from './FashionShopTpl';
import { LimitShopManager } from './LimitShopManager';
import { endOf } from './periodEnds';
import { getDiscRestT, isOnSale, openWhenDue, type SalePack } from './SalePack';

const bench = new FeatureBench(
  {
    funcopenManager: FuncOpenManager,
    limitShopManager: LimitShopManager,
    fashionShopManager: FashionShopManager,
    cardShopManager: CardShopManager,
  },
  [quotaPacks, limitShop, fashionShop],
);
const message = vi.spyOn(SendMsgTools, 'message').mockImplementation(() => {});

const [dayTab, weekTab, fashionTab] = [0, 1, 3];

let guest: Guest;
let accounts = 0;

const view = () => SysRef.limitShopManager.view;
const tags = () => view().tabLimitShopType.items.map(({ tag }) => tag);

describe('the window of the limited shop', () => {
  beforeEach(async () => {
    clock.set('2024-03-06T12:00+08:00');
    guest = bench.play(`rich-limit${++accounts}`);
    await bench.open(SysRef.limitShopManager);
  });

  test('a free pack is taken once, however quickly it is tapped', () => {
    const { btnCharge, count } = view().listItem.cellOf(0)!.controls;
    const before = wealthOf(guest.player, gold);
    for (let taps = 0; taps < 2; taps++) bench.tap(btnCharge);
    bench.exchange();
    expect(wealthOf(guest.player, gold) - before).toBe(30_000);
    expect([btnCharge.label, btnCharge.disabled, count.text]).toEqual(['已售罄', true, '剩余：0']);
  });

  test('the first pack of a group shows the others, for good', () => {
    const { listItem } = view();
    const [seen, first] = [listItem.array!.length, listItem.array![1]!];
    guest.heard = [];
    sales.sell(guest.player, first.nrechargeid);
    bench.hearServer();
    expect(listItem.array!.length).toBe(seen + 2);
    bench.notice('13.36', { infos: [] });
    expect(listItem.array!.length).toBe(seen + 2);
  });

  test('from a sale a tap leads to the packs of its own tab', () => {
    const { tabLimitShopType, boxLimitShop, boxFashion } = view();
    for (const tab of [fashionTab, weekTab]) {
      tabLimitShopType.selectedIndex = tab;
      expect(tabLimitShopType.selectedIndex).toBe(tab);
      expect([boxLimitShop.visible, boxFashion.visible]).toEqual([tab < 3, tab === 3]);
    }
    expect(view().listItem.array!.every((pack) => pack!.type === weekTab + 1)).toBe(true);
  });

  test('a skin that the player has is not sold to him again', () => {
    bench.run(600);
    SysRef.fashionShopManager.openMe();
    const offered = () => view().listFashion.array!.map((pack) => pack!.tpl);
    const [skin] = offered();
    skins.of(guest.player).owned.set(skin!.fashionID, 0);
    expect(() => sales.sell(guest.player, skin!.origGoodsID)).toThrow();
    guest.drop();
    guest = bench.play(`rich-limit${accounts}`);
    bench.run(600);
    expect(offered()).not.toContain(skin);
  });

  test('the tab of a shop is there while it has something to sell', () => {
    SysRef.fashionShopManager.openMe();
    const soldOut = [1, 2, 3, 4].map((index) => ({ index, buys: 9 }));
    bench.notice('4.1', { goodsInfos: soldOut });
    bench.run(600);
    expect([tags(), SysRef.fashionShopManager.isOpen]).toEqual([[0, 1, 2, 4], false]);
    SysRef.fashionShopManager.openMe();
    expect(message.mock.lastCall).toEqual(['时装商店未开放']);
    bench.notice('4.1', { goodsInfos: [{ index: 1, endtime: 60 }] });
    bench.run(600);
    expect(tags()).toEqual([0, 1, 2, 4, 3]);
    SysRef.fashionShopManager.openMe();
    expect(view().listFashion.array).toHaveLength(1);
    SysRef.limitShopManager.openMe();
    expect(view().tabLimitShopType.selectedIndex).toBe(dayTab);
  });
});

/** Of the device, wherever that is. */
const at = (...date: [number, number, number, number]) => new Date(...date).getTime() / 1000;

test.each([
  ['a day', 1, at(2024, 2, 6, 22), { days: 0, seconds: 7200 }],
  ['a week on Monday', 2, at(2024, 2, 4, 0), { days: 6, seconds: 0 }],
  ['a week on Saturday', 2, at(2024, 2, 9, 12), { days: 1, seconds: 0 }],
  ['a week on Sunday', 2, at(2024, 2, 10, 23), { days: 0, seconds: 3600 }],
  ['a month before the leap day', 3, at(2024, 1, 28, 9), { days: 1, seconds: 0 }],
  ['a month without one', 3, at(2023, 1, 28, 21), { days: 0, seconds: 10_800 }],
])('the end of %s', (_name, type, now, end) => {
  expect(endOf(type, now)).toEqual(end);
});

const minute = 60_000;

test.each([
  ['a sale', { endtime: 60 }, 0, true],
  ['a sale in its last moment', { endtime: 60 }, minute - 1, true],
  ['a sale that is over', { endtime: 60 }, minute, false],
  ['one to come', { begintime: 60 }, minute - 1, false],
  ['one whose time has come', { begintime: 60 }, minute, true],
  ['what is bought up', { endtime: 60, buys: 2 }, 0, false],
])('%s can be bought from: %s after %i ms', (_name, ins, now, onSale) => {
  const tpl = { duraT: 3 * day, discDuraT: 60, limitT: 2 } as FashionShopInfo;
  const state = { index: 1, begintime: 0, endtime: 0, rebateEndtime: 0, buys: 0, ...ins };
  const pack: SalePack = { tpl, model: 0, ins: state, gotT: 0 };
  openWhenDue(pack, now);
  expect(isOnSale(pack, now)).toBe(onSale);
  expect(getDiscRestT(pack, now)).toBe(state.begintime && onSale ? minute : 0);
});

test('a pack that is never cheaper has its full price, whatever the server says', () => {
  const ins = { index: 1, begintime: 0, endtime: 60, rebateEndtime: 60, buys: 0 };
  const pack = { tpl: { discDuraT: 0 } as FashionShopInfo, model: 0, ins, gotT: 0 };
  expect(getDiscRestT(pack, 0)).toBe(0);
});
