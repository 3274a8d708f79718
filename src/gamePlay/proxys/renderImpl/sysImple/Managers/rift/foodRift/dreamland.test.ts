import { expect, test, vi } from 'vitest';
import teams from '#sandbox/features/adventureTeams';
import dreamland from '#sandbox/features/dreamland';
import dreamPlaces from '#sandbox/features/dreamPlaces';
import dreamShops from '#sandbox/features/dreamShops';
import mysticShop from '#sandbox/features/mysticShop';
import { dreams, foesOf, sendDream } from '#sandbox/players/dreams';
import type { Guest } from '#sandbox/testing/Guest';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { HeroBench } from '#tests/HeroBench';
import { doors } from '../../../doors';
import { SysRef } from '../../../SysRef';
import { ActEntranManager } from '../../funEntrance/ActEntranManager';
import { FunEntranceManager } from '../../funEntrance/FunEntranceManager';
import { ItemIcons } from '../../item/ItemIcons';
import { MythShopManager } from '../../mythShop/MythShopManager';
import { CoinType } from '../../shop/CoinType';
import { RiftManager } from '../RiftManager';
import { FRiftChlgPanel } from './FRiftChlgPanel';
import { FRiftCmd } from './FRiftCmd';
import { FRiftEventType } from './FRiftEventType';
import { FRiftExpelPanel } from './FRiftExpelPanel';
import { FRiftGamePanel } from './FRiftGamePanel';
import { FRiftManager } from './FRiftManager';
import { FRiftMerchantPanel } from './FRiftMerchantPanel';
import { FRiftMythEventPanel } from './FRiftMythEventPanel';
import { FRiftSetOutManager } from './FRiftSetOutManager';

const bench = new HeroBench(
  {
    actEntranceManager: ActEntranManager,
    funEntranceManager: FunEntranceManager,
    riftManager: RiftManager,
    mythShopManager: MythShopManager,
    fRiftManager: FRiftManager,
    fRiftSetOutManager: FRiftSetOutManager,
  },
  [teams, dreamland, dreamPlaces, dreamShops, mysticShop],
);

const asked = (code: string) => bench.sent.filter((request) => request.code === code);

let accounts = 0;

/** The party has set out, and the player stands on the first floor. */
async function begin() {
  const guest = bench.play(`rich-${accounts++}`);
  const { fRiftManager: man, fRiftSetOutManager: setOut } = SysRef;
  man.openMe();
  await bench.opened(setOut);
  bench.tap(setOut.view.btnQuickSetout);
  bench.tap(setOut.view.btnConfirm);
  bench.exchange();
  await bench.opened(man);
  return { man, guest, dream: dreams.of(guest.player) };
}

test('the party sets out once, then the floor opens; when all begins anew it closes', async () => {
  const { man } = await begin();
  expect(man.view.labFloor.text).toBe('第1层');
  expect(SysRef.fRiftSetOutManager.isOpen).toBe(false);
  bench.notice('7.5', { formationType: 1, cardinfos: [], godweapons: [], publicinfos: [] });
  expect(man.isOpen).toBe(true);
  bench.notice('9.25', { monsters: [{ itemid: man.floor!.boss.id, itemcount: 0 }] });
  bench.notice('7.5', { formationType: 2, cardinfos: [], godweapons: [], publicinfos: [] });
  expect(man.isOpen).toBe(false);
  bench.notice('9.25', { monsters: [] });
  expect(man.floor!.bossDead).toBe(false);
});

test('the time until all begins anew goes on while the floor is closed', async () => {
  const { man } = await begin();
  bench.notice('9.25', { verTime: 7200 });
  man.closeMe();
  bench.spend(3_600_000);
  await bench.open(man);
  expect(man.view.labResetT.text).toMatch(/^0?0:59:/);
});

/** The server tells everything anew. */
function sync(guest: Guest): void {
  guest.heard = [];
  sendDream(guest.player);
  bench.hearServer();
}

test('a key is taken once, however often the server tells of it', async () => {
  const { guest, dream } = await begin();
  const [guard = 0] = foesOf(dream);
  dream.foes.set(guard, 0);
  dream.places.set(guard, [{ kind: FRiftEventType.KEY, taken: false, what: 0, count: 1 }]);
  sync(guest);
  bench.run(200);
  sync(guest);
  bench.run(600);
  expect(asked(FRiftCmd.REQ_MYTH_EVENT)).toHaveLength(1);
  bench.exchange();
  bench.run(600);
  expect([dream.keys, asked(FRiftCmd.REQ_MYTH_EVENT)]).toEqual([1, []]);
});

test('a find is told, and flies to the party', async () => {
  const { guest, dream } = await begin();
  const [guard = 0] = foesOf(dream);
  dream.foes.set(guard, 0);
  dream.places.set(guard, [{ kind: FRiftEventType.PICK, taken: false, what: 203001, count: 3 }]);
  sync(guest);
  const told = vi.spyOn(SendMsgTools, 'messageItem');
  const flight = vi.spyOn(ItemIcons, 'flyIconApe2Ape');
  guest.ask(FRiftCmd.REQ_MYTH_EVENT, 'stFdlGetEvents', { monsterId: guard, nIndex: 0 });
  bench.hearServer();
  expect(told.mock.calls).toMatchObject([[{ dwBaseId: 203001, dwCount: 3 }]]);
  expect(flight.mock.calls).toMatchObject([[203001, {}, {}]]);
});

test('the grass goes with the guard, also where he has kept nothing', async () => {
  const { man } = await begin();
  const [guard = 0, other = 0] = man.floor!.guards.map(({ id }) => id);
  const places = [man.view.boxDistrict1_1, man.view.boxDistrict1_2, man.view.boxDistrict2_1];
  const grass = () => places.map(({ controls }) => controls.imgGrass.visible);
  expect(grass()).toEqual([true, true, true]);
  const monsters = [guard, other].map((itemid, itemcount) => ({ itemid, itemcount }));
  const find = { info: { itemid: FRiftEventType.QUESTION, itemcount: 0 }, parm1: 1, parm2: 0 };
  bench.notice('9.25', { monsters, events: [{ monId: guard, infos: [find] }] });
  expect(grass()).toEqual([false, false, true]);
});

test('a lost battle leads back to the floor at once; what was won is shown first', async () => {
  const { man } = await begin();
  const back = vi.spyOn(man.combatField, 'checkCloseFieldRelative').mockImplementation(() => {});
  const rewards = vi.fn();
  doors.showFightRewards = rewards;
  const row = TplTable.getTbl(TplType.INSANCE).getTplInfo(14_001)!;
  const nothing = { thecode: 0, win: false, insid: 14_001, items: [], res: [], expdetail: null };
  const settle = (result: Partial<netData.pbQueryFightResultRet>) =>
    man.combatField.handleChlgRet({ ...nothing, ...result }, row);
  settle({});
  settle({ win: true });
  settle({ thecode: 4, win: true });
  expect([back.mock.calls.length, rewards.mock.calls.length]).toEqual([3, 0]);
  settle({ win: true, res: [{ itemid: 701001, itemcount: 5 }] });
  expect([back.mock.calls.length, rewards.mock.calls.length]).toEqual([3, 1]);
});

test('the game with the hands ends, also when its prize is told first', async () => {
  await begin();
  const game = FRiftGamePanel.getMe();
  game.showGame(1, 0);
  await bench.opened(game);
  game.view.tabBets.selectedIndex = 0;
  game.view.tabFingers.selectedIndex = 1;
  game.view.tabFingers.event('click', { chain: [] });
  const tell = (code: number) => bench.notice('2.6', { maincmd: 9, subcmd: 34, code, parm1: 0 });
  tell(37);
  tell(34);
  bench.run(4000);
  expect(game.isOpen).toBe(false);
});

test('the boss sleeps until the guards are dead; its own death is told once', async () => {
  const { man, guest, dream } = await begin();
  const message = vi.spyOn(SendMsgTools, 'message');
  const foes = foesOf(dream);
  bench.tap(man.view.btnBoss);
  expect(message).toHaveBeenLastCalledWith('需要击杀全部守卫才可挑战boss');
  for (const foe of foes.slice(0, -1)) dream.foes.set(foe, 0);
  sync(guest);
  expect(man.floor?.reachable.map(({ id }) => id)).toEqual(foes.slice(-1));
  message.mockClear();
  dream.foes.set(foes.at(-1)!, 0);
  sync(guest);
  sync(guest);
  expect(message.mock.calls).toEqual([['挑战boss成功，下一层入口已出现']]);
});

test('an encounter is decided once; whoever cannot pay is told where to get it, and chooses again', async () => {
  await begin();
  const panel = FRiftMythEventPanel.getMe();
  const ways = vi.spyOn(CoinType, 'getCoinWay').mockImplementation(() => {});
  panel.showEvent(1, 0, 3);
  await bench.opened(panel);
  const { listAction } = panel.view;
  bench.tap(listAction.cellOf(0)!);
  listAction.selectedIndex = 1;
  expect(asked(FRiftCmd.REQ_MYTH_EVENT)).toMatchObject([{ body: { parm1: 1 } }]);
  bench.notice('2.6', { maincmd: 9, subcmd: 34, code: 33 });
  bench.run(2100);
  expect([panel.isOpen, ways.mock.calls]).toEqual([true, [[CoinType.YB]]]);
  listAction.selectedIndex = 1;
  expect(asked(FRiftCmd.REQ_MYTH_EVENT)).toHaveLength(2);
  bench.run(2100);
  expect(panel.isOpen).toBe(false);
});

test('the foe that is to be driven away stays chosen while a potion is bought', async () => {
  const { guest, dream } = await begin();
  const panel = FRiftExpelPanel.getMe();
  await bench.open(panel);
  const { listSubs } = panel.view;
  listSubs.selectedIndex = 1;
  const chosen = listSubs.array![1]!.id;
  dream.foes.set(listSubs.array![0]!.id, 0);
  sync(guest);
  expect(listSubs.array![listSubs.selectedIndex]!.id).toBe(chosen);
  panel.closeMe();
});

test('a journey that begins anew leaves nothing of the old one open', async () => {
  const { man } = await begin();
  man.checkChlgFoe(0);
  await bench.opened(FRiftChlgPanel.getMe());
  bench.notice('7.5', { formationType: 2, cardinfos: [], godweapons: [], publicinfos: [] });
  expect([man.isOpen, FRiftChlgPanel.getMe().isOpen]).toEqual([false, false]);
});

test('a merchant keeps the goods that he came with', async () => {
  await begin();
  const panel = FRiftMerchantPanel.getMe();
  const offers = (nStype: number, ids: number[]) => {
    const goods = ids.map((i64Id) => ({ i64Id, nIndex: 101, bBuy: nStype === 0 }));
    bench.notice('4.38', { nType: 1, nStype, goods, parm1: 0, parm2: 0, parm3: 0 });
  };
  offers(3, [4, 5]);
  await bench.opened(panel);
  offers(0, []);
  offers(0, [1, 4, 5]);
  expect(panel.view.listGoods.array).toMatchObject([
    { insData: { i64Id: 4, bBuy: true } },
    { insData: { i64Id: 5, bBuy: true } },
  ]);
});
