import { beforeEach, expect, test, vi } from 'vitest';
import { countOf, takeItems } from '#sandbox/players/bags';
import { crystalHeroes, crystals } from '#sandbox/players/crystal';
import { heroesOf } from '#sandbox/players/heroes';
import { give } from '#sandbox/players/rewards';
import { heroExp, wealthOf } from '#sandbox/players/wealth';
import { clock } from '#sandbox/time/Clock';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { HeroBench } from '#tests/HeroBench';
import { SysRef } from '../../SysRef';
import { CardPanel } from '../card/CardPanel';
import { CardTool } from '../card/cardBase/CardTool';
import { CardCmd } from '../card/cmd/CardCmd';
import { MessageBox } from '../messageBox/MessageBox';
import { LCAddCardPanel } from './LCAddCardPanel';
import { LCCardAddedTip } from './LCCardAddedTip';
import { LCRemoveCardPanel } from './LCRemoveCardPanel';
import { LCStuffPanel } from './LCStuffPanel';
import { LevCrystalCmd } from './LevCrystalCmd';
import { progressOf } from './refining';

const bench = new HeroBench({ lcStuffManager: LCStuffPanel });
vi.spyOn(SendMsgTools, 'message').mockImplementation(() => {});
vi.spyOn(SysRef.funcopenManager, 'sysAvailable').mockReturnValue(true);
vi.spyOn(SysRef.funcopenManager, 'panelCanOpen').mockReturnValue(true);
const results = vi.spyOn(SendMsgTools, 'msgByOper');
const { levCrystalManager, lcBuffManager } = SysRef;

const pill = 203011;
const stone = 203008;
let guest: ReturnType<typeof bench.play>;

beforeEach(async () => {
  guest = bench.play('rich');
  await bench.open(levCrystalManager);
  bench.exchange();
  results.mockClear();
});

const result = () => results.mock.calls.findLast(([code]) => code === '3.121')?.[1];
const slot = (index: number) => levCrystalManager.view.listSlot.array![index - 1]!;

function expectSamePowers(): void {
  const { client, server } = bench.powers();
  expect(client).toEqual(server);
}

/** A weak hero who is none of the crystal's own. */
const weak = () =>
  SysRef.cardBagManager.Cards.find(({ OnlyID, Level }) => {
    return Level < levCrystalManager.crystalLev && !levCrystalManager.isTop(OnlyID);
  })!;

test('a weak hero gets the level of the strong ones, and its own back when it leaves', async () => {
  const { OnlyID: id, Level: before, Cp: power } = weak();
  levCrystalManager.chooseSlot(slot(1));
  const choice = LCAddCardPanel.getMe();
  await bench.opened(choice);
  bench.tap(choice.view.btnConfirm);
  expect(bench.sent).toEqual([]);
  choice.view.listCard.selectedIndex = choice.view.listCard.array!.findIndex(
    (card) => card?.OnlyID === id,
  );
  bench.tap(choice.view.btnConfirm);
  bench.exchange();
  await bench.opened(LCCardAddedTip.getMe());
  const { labOrigLev, labCurLev } = LCCardAddedTip.getMe().view;
  const lifted = levCrystalManager.crystalLev;
  expect([labOrigLev.text, labCurLev.text]).toEqual([`Lv.${before}`, `Lv.${lifted}`]);
  expect(CardTool.getCard(id)).toMatchObject({ Level: lifted });
  expect(CardTool.getCard(id)!.Cp).toBeGreaterThan(power);
  expect(CardTool.getCard(id)!.disOper()).toBe(1);
  expectSamePowers();

  const screen = CardPanel.getMe();
  screen.openCard(CardTool.getCard(id)!);
  await bench.opened(screen);
  const { labFull, btnQuaUp, imgTipQua } = screen.view;
  expect([labFull.text, btnQuaUp.visible, imgTipQua.visible]).toEqual([
    '原力水晶中，等级与水晶相同',
    false,
    false,
  ]);
  screen.closeMe();

  guest.ask(CardCmd.REQ_UPGRADE, 'stQueryDoHeroGrade', { heroOnlyId: id, bQua: false });
  expect(guest.heard).toMatchObject([['2.6', { code: 9 }]]);

  levCrystalManager.chooseSlot(slot(1));
  await bench.opened(LCRemoveCardPanel.getMe());
  bench.tap(LCRemoveCardPanel.getMe().view.btnConfirm);
  bench.exchange();
  expect(CardTool.getCard(id)).toMatchObject({ Level: before, Cp: power });
  expect(levCrystalManager.isAdded(id)).toBe(false);
  expectSamePowers();
});

test('an emptied slot rests until its time is over, or until somebody pays', () => {
  const cardonlyid = weak().OnlyID;
  const place = () => guest.ask('3.114', 'stQueryPlaceHeroIntoSlot', { cellIndex: 2, cardonlyid });
  const told = () => guest.heard.findLast(([code]) => code === '2.6')![1];
  const seen = [
    place,
    place,
    () => guest.ask('3.115', 'stQueryRemoveHeroFromSlot', { cellIndex: 2 }),
    place,
    () => guest.ask('3.116', 'stResetCrystalSlotCD', { fromType: 2, index: 2 }),
    () => guest.ask('3.116', 'stResetCrystalSlotCD', { fromType: 2, index: 2 }),
    place,
  ].map((act) => {
    act();
    return (told() as netData.stNoticeCode).code;
  });
  expect(seen).toEqual([19, 13, 18, 12, 0, 23, 19]);
});

test('after its breakthrough the crystal rises with its heroes; two quick taps pay once', () => {
  const { player } = guest;
  for (const hero of heroesOf(player)) hero.lev = Math.min(hero.lev, 60);
  bench.sent.length = 0;
  levCrystalManager.afterOpen();
  bench.exchange();
  bench.tap(levCrystalManager.view.btnBreakLev);
  bench.exchange();
  expect(result()).toBe(22);
  const before = countOf(player, pill);
  bench.tap(levCrystalManager.view.btnLevUp);
  bench.tap(levCrystalManager.view.btnLevUp);
  bench.exchange();
  expect([levCrystalManager.crystalLev, before - countOf(player, pill)]).toEqual([61, 2]);
  expect(crystalHeroes(player).map(({ lev }) => lev)).toEqual(Array(6).fill(61));
});

test('the star bonus counts for all heroes, on both sides, with what stars add', () => {
  const before = weak().Cp;
  expectSamePowers();
  bench.sent.length = 0;
  lcBuffManager.sendRpcNotice(LevCrystalCmd.REQ_UPGRADE_BUFF);
  bench.exchange();
  expect(weak().Cp).toBeGreaterThan(before);
  expectSamePowers();
  const record = { lev: 1, attrLev: 1, slotVal: 2, maxLev: 1 };
  const attack = [29, 30, 31, 99].map((starVal) => {
    bench.notice('3.110', { ...record, starVal });
    return lcBuffManager.getAttrs()[0]!.value;
  });
  expect(attack).toEqual([12, 12, 12, 15]);
});

test('pills taken early give back the experience of the others', () => {
  const { player } = guest;
  give(player, '701013_50000');
  const [exp, pills] = [wealthOf(player, heroExp), countOf(player, pill)];
  guest.ask('3.118', 'stQueryTurnHeroExpToItem', { nNum: 5 });
  guest.ask('3.118', 'stQueryTurnHeroExpToItem', { nNum: 5 });
  expect(wealthOf(player, heroExp)).toBe(exp - 5000);
  clock.move(2.5 * 108);
  guest.ask('3.120');
  const infos = [
    { itemid: pill, itemcount: 2 },
    { itemid: 701013, itemcount: 3000 },
  ];
  expect(guest.heard).toContainEqual(['28.43', { infos }]);
  guest.ask('3.120');
  expect([wealthOf(player, heroExp) - exp, countOf(player, pill) - pills]).toEqual([-2000, 2]);
  expect(crystals.of(player).pills).toBeNull();
});

test.each([
  [130, { finished: 2, left: 170, leftOfOne: 50, share: 10 / 60 }],
  [-1, { finished: 0, left: 300, leftOfOne: 60, share: 0 }],
  [300, { finished: 5, left: 0, leftOfOne: 0, share: 0 }],
])('5 pills of a minute each, %i seconds after their beginning', (now, expected) => {
  expect(progressOf({ nNum: 5, nLev: 0, nBegintime: 1000 }, 60, 1000 + now)).toEqual(expected);
});

test('a slot is opened with stones; whoever has too few of them is asked for money', () => {
  vi.spyOn(MessageBox, 'showMsg').mockImplementation((_text, then) => {
    then!(true);
    return MessageBox.prototype;
  });
  const { player } = guest;
  const { btnAddSlot, labSlotNum } = levCrystalManager.view;
  const paid = () => {
    bench.tap(btnAddSlot);
    const { body } = bench.sent.at(-1)!;
    bench.exchange();
    return [body, labSlotNum.text];
  };
  expect(paid()).toEqual([{ fromType: 2 }, '6/12']);
  guest.heard = [];
  takeItems(player, stone, countOf(player, stone));
  bench.hearServer();
  expect(paid()).toEqual([{ fromType: 1 }, '7/12']);
});
