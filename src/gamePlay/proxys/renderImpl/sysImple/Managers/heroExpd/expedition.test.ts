import { beforeEach, expect, test, vi } from 'vitest';
import adventureTeams from '#sandbox/features/adventureTeams';
import expedition from '#sandbox/features/expedition';
import { adventurePartyOf } from '#sandbox/players/adventureTeams';
import { expeditions } from '#sandbox/players/expeditions';
import { fights } from '#sandbox/players/fights';
import { powerOf } from '#sandbox/players/strength';
import type { Guest } from '#sandbox/testing/Guest';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { HeroBench } from '#tests/HeroBench';
import { doors } from '../../doors';
import { SysRef } from '../../SysRef';
import { AdvFmtManager } from '../card/shared/AdvFmtManager';
import { TrainingManager } from '../training/TrainingManager';
import { ExpeditionMap } from './ExpeditionMap';
import { HExpdBuffSelector } from './HExpdBuffSelector';
import { HExpdField } from './HExpdField';
import { HExpdRestorePanel } from './HExpdRestorePanel';
import { HExpdShopPanel } from './HExpdShopPanel';
import { HExpdStagePanel } from './HExpdStagePanel';
import { HExpdStageType as Kind } from './HExpdStageType';
import { HExpdTavernPanel } from './HExpdTavernPanel';
import { HeroExpdCmd } from './HeroExpdCmd';
import { HeroExpdManager } from './HeroExpdManager';

const bench = new HeroBench(
  {
    trainingManager: TrainingManager,
    heroExpdManager: HeroExpdManager,
    heroExpdField: HExpdField,
    advFmtManager: AdvFmtManager,
  },
  [adventureTeams, expedition],
);

const ticket = 701008;

let guest: Guest;

beforeEach(async () => {
  guest = bench.play('rich');
  await bench.open(SysRef.heroExpdManager);
  bench.exchange();
});

const row = (...kinds: number[]) => ({
  info: kinds.map((nType) => ({ nType, nParm: 0, nState: 0 })),
});

const { START, MOB, BOSS, ABANDONED } = Kind;

test.each<[string, number[], number[], boolean[]]>([
  ['one', [START], [MOB, MOB], [true, true]],
  ['the right one of two', [ABANDONED, MOB], [MOB, MOB, MOB], [false, true, true]],
  ['the middle of three', [ABANDONED, MOB, ABANDONED], [MOB, MOB, MOB], [false, true, false]],
  ['the left one of two', [MOB, ABANDONED], [BOSS], [true]],
])('from %s the next stages can be reached', (_case, own, next, reached) => {
  const Layers = [row(...own), row(...next)];
  const map = new ExpeditionMap({ nIndex: 1, nSubID: 1, nSecVal: 0, nID: 0, Layers });
  expect(next.map((_, pos) => map.canMove(2, pos))).toEqual(reached);
  expect(map.canMove(3, 0)).toBe(false);
});

test('fights are seen from two levels away, and nothing happens where all is done', () => {
  const levels = [row(START), row(MOB), row(MOB), row(MOB)];
  const map = new ExpeditionMap({ nIndex: 1, nSubID: 1, nSecVal: 0, nID: 0, Layers: levels });
  expect([3, 4].map((lev) => map.canOper(map.stageAt(lev, 0)!))).toEqual([true, false]);
  expect(map.canOper({ ...map.stageAt(2, 0)!, nState: 2 })).toBe(false);
});

test('a won fight offers buffs, and one of them leads on', async () => {
  const { heroExpdManager: manager } = SysRef;
  const [first, second] = manager.cardVec;
  const setinfos = [first!, second!].map(({ OnlyID: cardonlyid, playerOnlyID }, cardpos) => {
    return { playeronlyid: playerOnlyID, cardonlyid, cardpos };
  });
  guest.ask('7.4', 'pbSetFullDataFormation', { formationtype: 1, setinfos });
  bench.hearServer();
  manager.chooseStage(manager.map!.stageAt(2, 0)!);
  bench.exchange();
  await bench.opened(HExpdStagePanel.getMe());
  expect(HExpdStagePanel.getMe().view.listMyFmt.array).toHaveLength(2);
  bench.tap(HExpdStagePanel.getMe().view.btnChlg);
  bench.exchange();
  const { open } = fights.of(guest.player);
  expect([open?.record.insid, open?.record.win]).toEqual([7001, true]);
  const shown = vi.fn();
  doors.showFightRewards = shown;
  SysRef.heroExpdField.checkFinishChlg(true);
  bench.exchange();
  const ids = shown.mock.calls[0]![0].rwds.map(({ dwBaseId }: ItemRecord) => dwBaseId);
  expect(ids).toContain(ticket);
  expect(manager.map!.curLev).toBe(1);
  manager.chooseStage(manager.map!.stageAt(2, 0)!);
  await bench.opened(HExpdBuffSelector.getMe());
  const { listBuffs, btnSure } = HExpdBuffSelector.getMe().view;
  expect([listBuffs.array!.length, btnSure.disabled]).toEqual([3, true]);
  listBuffs.selectedIndex = 1;
  const wanted = listBuffs.array![1];
  bench.tap(btnSure);
  bench.exchange();
  expect([manager.map!.curLev, manager.gotBuffs]).toEqual([2, [wanted]]);
  expect(manager.map!.stageAt(2, 1)!.nType).toBe(ABANDONED);
});

test('stages without a fight are over at once, a shop when it is sold out or left', () => {
  const { heroExpdManager: manager } = SysRef;
  const trip = expeditions.of(guest.player);
  const go = (kind: number, parm?: number) => {
    Object.assign(trip, { at: { level: 1, pos: 0 }, begun: null });
    for (const stage of trip.levels[1]!) Object.assign(stage, { kind, state: 0 });
    if (kind === Kind.TAVERN) guest.ask('2.41', 'stReturnExpeditionWaitHireServant', { subId: 2 });
    manager.sendMove2(2, 0, parm ?? trip.guests[0]?.hero.cardonlyid);
    bench.exchange();
    return manager.map!.curLev;
  };
  expect([Kind.FUNTAIN, Kind.REVIVE, Kind.TREASURE, Kind.TAVERN].map((kind) => go(kind))).toEqual([
    2, 2, 2, 2,
  ]);
  expect(go(Kind.SHOP)).toBe(1);
  const trade = (goodsID: number, giveup: boolean) => {
    manager.sendRpcNotice(HeroExpdCmd.REQ_BUY_ITEM, { goodsID, giveup });
    bench.exchange();
    return manager.map!.curLev;
  };
  guest.ask('2.32', 'stReturnExpeditionGoods', { subID: 2 });
  expect([trade(1, false), trade(0, true)]).toEqual([1, 2]);
  HExpdShopPanel.getMe().closeMe();
});

/** The next stages are of this kind. */
function comeTo(kind: number) {
  const trip = expeditions.of(guest.player);
  Object.assign(trip, { at: { level: 1, pos: 0 }, begun: null });
  for (const stage of trip.levels[1]!) Object.assign(stage, { kind, state: 0 });
  SysRef.heroExpdManager.sendRpcNotice(HeroExpdCmd.REQ_UPDATE_INFO);
  bench.exchange();
  return trip;
}

test('whoever is hired fights with the power that players read', async () => {
  const { heroExpdManager: manager } = SysRef;
  const trip = comeTo(Kind.TAVERN);
  guest.ask('2.41', 'stReturnExpeditionWaitHireServant', { subId: 2 });
  bench.hearServer();
  await bench.opened(HExpdTavernPanel.getMe());
  const { listHeros, btnConfirm } = HExpdTavernPanel.getMe().view;
  const offered = listHeros.array!.map((card) => card!.Cp);
  expect(offered).toEqual(trip.guests.map(({ owner, hero }) => powerOf(owner, hero)));
  listHeros.selectedIndex = 0;
  bench.tap(btnConfirm);
  bench.exchange();
  const card = manager.cardVec.findLast(({ ext }) => Number(ext?.hireOnlyId) > 0)!;
  const unit = { playeronlyid: card.playerOnlyID, cardonlyid: trip.hired.at(-1)!.hero.cardonlyid };
  guest.ask('7.4', 'pbSetFullDataFormation', { formationtype: 1, setinfos: [unit] });
  expect([card.Cp, adventurePartyOf(guest.player, 1).score]).toEqual([offered[0], offered[0]]);
});

test('whoever was hired joins at any level, and a buff keeps its place in the offer', () => {
  const { heroExpdManager: manager } = SysRef;
  const { Data } = manager.cardVec[0]!;
  const hero = { cardid: Data.cardid, cardlev: 2, cardqualev: 1, cardonlyid: 77 };
  const hired = { hero, hpnow: 5, hpMax: 5, hireOnlyId: 1 };
  bench.notice('2.33', { funcType: 0, myHeros: [], hireHrros: [hired] });
  expect(manager.cardVec.map(({ Level }) => Level)).toContain(2);
  const [known] = TplTable.getTbl(TplType.HERO_EXPD_BUFF).getTplUnits();
  bench.notice('2.40', { allItems: [], waitGetItems: [987_654, known!.id] });
  expect(manager.canGetBuffs).toEqual([known]);
  bench.sent.length = 0;
  manager.takeBuff(known!);
  expect(bench.sent).toMatchObject([{ code: '2.39', body: { pos: 1 } }]);
});

test('a fountain leads on when it is used', async () => {
  const { heroExpdManager: manager } = SysRef;
  comeTo(Kind.FUNTAIN);
  manager.chooseStage(manager.map!.stageAt(2, 0)!);
  await bench.opened(HExpdRestorePanel.getMe());
  bench.tap(HExpdRestorePanel.getMe().view.btnUse);
  bench.exchange();
  expect([manager.map!.curLev, HExpdRestorePanel.getMe().isOpen]).toEqual([2, false]);
});

test('the button of a shop does what it says, also when the map knows better already', async () => {
  const tell = (nSubID: number, nState: number) => {
    const shop = { info: [{ nType: Kind.SHOP, nParm: 0, nState }] };
    bench.notice('2.29', { nIndex: 1, nSubID, Layers: [row(START), shop] });
  };
  const panel = HExpdShopPanel.getMe();
  const offer = async () => {
    bench.notice('2.32', { subID: 2, pos: 0, goods: [{ i64Id: 1, nIndex: 101, bBuy: false }] });
    await bench.opened(panel);
    return panel.view.btnOper;
  };
  tell(1, 0);
  const button = await offer();
  tell(2, 1);
  bench.sent.length = 0;
  bench.tap(button);
  expect([button.label, bench.sent[0]!.code]).toEqual(['前 往', '2.30']);
  const way = button.x;
  expect((await offer()).label).toBe('放 弃');
  expect(Math.abs(button.x - way), 'nobody taps it by going on').toBeGreaterThan(button.width);
  panel.closeMe();
});

test('the map closes when the day ends', () => {
  bench.notice('28.29');
  expect(SysRef.heroExpdManager.isOpen).toBe(false);
});

test('the fallen stay on the list, and the item wakes them', () => {
  const [hero] = SysRef.heroExpdManager.cardVec;
  const mark = { place: 0, owner: hero!.playerOnlyID as number, hero: hero!.OnlyID };
  const { own } = expeditions.of(guest.player);
  own.set(mark, 0);
  guest.ask('2.34');
  bench.hearServer();
  const left = () =>
    SysRef.heroExpdManager.cardVec.find(({ OnlyID }) => OnlyID === hero!.OnlyID)!.ext!;
  expect(left().hpnow).toBe(0);
  guest.ask('2.54');
  bench.hearServer();
  expect(left().hpnow! / left().hpMax!).toBeCloseTo(0.5, 2);
});
