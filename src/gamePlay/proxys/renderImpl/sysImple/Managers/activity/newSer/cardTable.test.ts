import { expect, test, vi } from 'vitest';
import boxes from '#sandbox/features/boxes';
import eventHeroes from '#sandbox/features/eventHeroes';
import eventPacks from '#sandbox/features/eventPacks';
import events from '#sandbox/features/events';
import summons from '#sandbox/features/summons';
import { sales } from '#sandbox/players/sales';
import { clock } from '#sandbox/time/Clock';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplBase } from '#src/game/resource/pattern/resource/templates/TplBase';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { FeatureBench } from '#tests/FeatureBench';
import { doors } from '../../../doors';
import { SysRef } from '../../../SysRef';
import { CardTpl } from '../../card/tpl/CardTpl';
import { FuncOpenManager } from '../../funcOpen/FuncOpenManager';
import { RDBinder } from '../../Others/RDBinder';
import { RDType } from '../../Others/RDType';
import { ReChargeTpl } from '../../recharge/ReChargeTpl';
import { CardAniPanel } from '../../summon/CardAniPanel';
import { SummonManager } from '../../summon/SummonManager';
import { SummonTipPanel } from '../../summon/SummonTipPanel';
import { ActivityManager } from '../ActivityManager';
import { LimitManager } from '../limit/LimitManager';
import type { EventEntry } from '../shared/entries';
import { CardTable, nextTarget } from './CardTable';
import { CardTableGift } from './CardTableGift';
import { CardTableRwd } from './CardTableRwd';
import { NewSerManager } from './NewSerManager';

// The first day of the calendar of events.
clock.set('2023-12-25T12:00+08:00');

TplBase.registerTpl(TplType.CARD, CardTpl);
TplBase.registerTpl(TplType.RECHARGE, ReChargeTpl);

const managers = {
  funcopenManager: FuncOpenManager,
  summonManager: SummonManager,
  limitManager: LimitManager,
  newSerManager: NewSerManager,
  cardTable: CardTable,
  activityMan: ActivityManager,
};
const bench = new FeatureBench(managers, [boxes, events, summons, eventHeroes, eventPacks]);
const guest = bench.play('t-heroes');
const message = vi.spyOn(SendMsgTools, 'message');

const view = () => SysRef.cardTable.view;

const happens = (what: () => void) => {
  guest.heard = [];
  what();
  bench.hearServer();
};

const draw = (button: 'btnOne' | 'btnTen') => {
  bench.tap(view()[button]);
  bench.exchange();
  CardAniPanel.getMe().closeMe();
  bench.run(300);
};

const entry = (needed: number, hasGet: boolean) =>
  ({ tpl: { param1: needed }, canGet: true, hasGet }) as EventEntry;

test.each([
  [[], undefined],
  [[false, false, false], 10],
  [[true, false, true, false], 30],
  [[true, true, true], 50],
  [[false, true, true], 50],
])('of rewards that are taken like %j, that for %s summons is shown', (taken, needed) => {
  const targets = taken.map((hasGet, index) => entry([10, 30, 50, 70][index]!, hasGet));
  expect(nextTarget(targets)?.tpl.param1).toBe(needed);
});

test('the page shows the hero in front, and the next one after a turn', async () => {
  SysRef.newSerManager.openByType(4, 14);
  await bench.opened(SysRef.newSerManager);
  bench.exchange();
  await bench.opened(SysRef.cardTable);
  bench.exchange();
  const openHero = vi.fn();
  doors.openHero = openHero;
  const { img0, img1, btnChange, boxCard, htmlTip } = view();
  expect(boxCard.dataSource!.tpl.name).toBe('羲和');
  expect(htmlTip.innerHTML).toContain('>40<');
  bench.tap(img1);
  expect(openHero).not.toHaveBeenCalled();
  bench.tap(btnChange);
  bench.tap(btnChange);
  bench.run(1200);
  expect([boxCard.dataSource!.tpl.name, btnChange.disabled]).toEqual(['无影', false]);
  expect([img1.width, img1.alpha, img0.alpha]).toEqual([280, 1, 0.5]);
  bench.tap(img1);
  expect(openHero).toHaveBeenCalledOnce();
});

test('the first summon is free; ingots are taken only after a question', async () => {
  const { labTime, boxCost, labCost, labPro } = view();
  expect([labTime.visible, boxCost.visible]).toEqual([true, false]);
  expect(RDBinder.tipType(RDType.CARDTABLE_FREE)).toBe(true);
  draw('btnOne');
  expect([labTime.visible, boxCost.visible, labCost.text]).toEqual([false, true, '888/280']);
  expect([labPro.text, RDBinder.tipType(RDType.CARDTABLE_FREE)]).toEqual(['1/10', false]);
  draw('btnOne');
  await bench.opened(SummonTipPanel.getMe());
  expect(labPro.text).toBe('1/10');
  SummonTipPanel.getMe().closeMe();
  bench.run(300);
  draw('btnTen');
  expect(message).toHaveBeenLastCalledWith('元宝不足');
});

test('packs bring tokens, ten summons a reward, which is taken in its popup', async () => {
  bench.tap(view().btnGift);
  await bench.opened(CardTableGift.getMe());
  const pack = () => CardTableGift.getMe().view.listGift.cellOf(1)!.controls;
  expect([pack().count.text, pack().buy.label]).toEqual(['剩余3', '¥30']);
  happens(() => sales.sell(guest.player, 2902));
  expect([pack().count.text, pack().buy.disabled]).toEqual(['剩余2', false]);
  happens(() => sales.sell(guest.player, 2902));
  happens(() => sales.sell(guest.player, 2902));
  expect([pack().count.text, pack().buy.disabled]).toEqual(['剩余0', true]);
  CardTableGift.getMe().closeMe();
  bench.run(300);
  expect(view().labCost1.text).toBe('30/10');
  draw('btnTen');
  expect([view().labPro.text, RDBinder.tipType(RDType.CARDTABLE_RWD)]).toEqual(['11/10', true]);
  bench.tap(view().imgItem);
  await bench.opened(CardTableRwd.getMe());
  const { listRwd, proVal } = CardTableRwd.getMe().view;
  // It ends below the second reward, whose number is 20 away from the first one's.
  expect([proVal.width, proVal.value]).toEqual([159, (53 + 106 / 20) / 159]);
  bench.tap(listRwd.cellOf(0)!);
  happens(() => bench.exchange());
  expect([listRwd.cellOf(0)!.gray, view().labPro.text]).toEqual([true, '11/30']);
});

test('an event that ends takes its page and its popups along', () => {
  happens(() => clock.move(8 * 86_400));
  expect([SysRef.cardTable.isOpen, CardTableRwd.getMe().isOpen]).toEqual([false, false]);
});
