import { beforeEach, expect, test } from 'vitest';
import arena from '#sandbox/features/arena';
import battles from '#sandbox/features/battles';
import heroes from '#sandbox/features/heroes';
import lineUps from '#sandbox/features/lineUps';
import videos from '#sandbox/features/videos';
import type { Player } from '#sandbox/Player';
import { countOf, takeItems } from '#sandbox/players/bags';
import { standings } from '#sandbox/players/standings';
import { clock } from '#sandbox/time/Clock';
import { FieldBench } from '#tests/FieldBench';
import { doors } from '../../doors';
import { SysRef } from '../../SysRef';
import { CardFormatManager } from '../card/format/CardFormatManager';
import { FuncOpenManager } from '../funcOpen/FuncOpenManager';
import { RankManager } from '../rank/RankManager';
import { RankType } from '../rank/RankType';
import { VideoManager } from '../video/VideoManager';
import { ArenaChaRecord } from './ArenaChaRecord';
import { ArenaField } from './ArenaField';
import { ArenaManager } from './ArenaManager';
import { ArenaParPanel } from './ArenaParPanel';
import { ArenaRetPanel } from './ArenaRetPanel';
import { ArenaTop3Panel } from './ArenaTop3Panel';
import { askArena } from './askArena';
import { CardInfo } from './CardInfo';
import { PartnerPanel } from './PartnerPanel';
import { PvpParent } from './PvpParent';
import { QueryType } from './QueryType';

const bench = new FieldBench(
  {
    funcopenManager: FuncOpenManager,
    cardFormatManager: CardFormatManager,
    pvpParent: PvpParent,
    arenaParPanel: ArenaParPanel,
    arenaManager: ArenaManager,
    arenaField: ArenaField,
    videoManager: VideoManager,
    rankManager: RankManager,
  },
  [heroes, lineUps, battles, arena, videos],
);

let player: Player;

beforeEach(() => enter('rich'));

async function enter(account: string): Promise<void> {
  clock.move(2);
  player = bench.play(account).player;
  standings.of(player).fights = 12;
  await bench.open(SysRef.arenaParPanel);
  await bench.until(() => SysRef.arenaManager.isOpen);
  bench.exchange();
}

const rivals = () => SysRef.arenaManager.view.listChaPlayer;

test('rivals stand by their power, and a second tap costs no second fight', async () => {
  const rows = rivals().array!;
  const powers = rows.map((row) => row!.power);
  expect(powers).toEqual([...powers].sort((a, b) => a - b));
  for (let tap = 0; tap < 2; tap++) bench.tap(rivals().cellOf(0)!.controls.btnCha);
  expect(bench.sent).toMatchObject([{ code: '16.6', body: { querytype: 2 } }]);
  SysRef.arenaManager.skip = true;
  bench.exchange();
  expect(SysRef.pvpParent.isOpen).toBe(false);
  bench.exchange();
  const result = ArenaRetPanel.getMe();
  await bench.until(() => result.isOpen);
  expect(result.view.labRivalName.text).toBe(rows[0]!.name);
  expect(result.view.labArrow.text).toMatch(/^\(\+\d+\)$/);
  SysRef.arenaManager.skip = false;
  result.closeMe();
});

test('the heroes of a robot are as strong as its level makes them', async () => {
  // Nobody is as strong as the other account.
  await enter('t1');
  const place = rivals().array!.findIndex((row) => row!.robot);
  const popup = PartnerPanel.getMe();
  bench.tap(rivals().cellOf(place)!.controls.imgHead);
  await bench.opened(popup);
  const [hero] = popup.view.listCard.cells;
  expect(hero!.controls.labLev.text).toBe(String(rivals().array![place]!.lev));
  bench.tap(hero!);
  await bench.opened(CardInfo.getMe());
  expect(CardInfo.getMe().view.labCP.text).not.toBe('0');
  CardInfo.getMe().closeMe();
  popup.closeMe();
});

test('whoever has neither a free fight nor a ticket fights once after buying one', () => {
  const { arenaManager } = SysRef;
  takeItems(player, 204001, countOf(player, 204001));
  bench.hearServer();
  bench.notice('16.7', { ...arenaManager.arenaInfo!, dayfreetime: 5 });
  expect(rivals().cellOf(0)!.controls.btnCha.label).toBe('');
  let bought: (() => void) | undefined;
  doors.buyItem = (_id, then) => {
    bought = then;
  };
  bench.sent.length = 0;
  bench.tap(rivals().cellOf(0)!.controls.btnCha);
  expect(bench.sent).toEqual([]);
  bought!();
  expect(bench.sent).toHaveLength(1);
  // A refusal lets the player try again.
  bench.notice('16.12', { thecode: 8 });
  expect(SysRef.pvpParent.isOpen).toBe(true);
  doors.buyItem = undefined;
});

test('the rank lists tell the place of whoever stands behind the listed ones', async () => {
  const { arenaManager, rankManager } = SysRef;
  bench.notice('16.7', { ...arenaManager.arenaInfo!, rankindex: 83 });
  rankManager.openWithIndex(RankType.ARENA);
  await bench.opened(rankManager);
  bench.notice('16.10', { infos: [], onlyids: [] });
  bench.call('masterAbilityChange');
  expect(rankManager.view.boxMine.controls.labRank.text).toBe('83');
  rankManager.closeMe();
});

test('a box that is opened sends no rival away', () => {
  const names = () => rivals().array!.map((row) => row!.name);
  const before = names();
  bench.notice('16.7', { ...SysRef.arenaManager.arenaInfo!, targets: [] });
  askArena(QueryType.REQ_BOX_RWD, { parm1: 1 });
  bench.exchange();
  expect(names()).toEqual(before);
});

test('battles can be skipped after some fights of the season only, and be shown again at any time', () => {
  const { arenaManager } = SysRef;
  const { checkSkip } = arenaManager.view;
  // Its picture, which gives it its size, is not loaded here.
  checkSkip.size(36, 36);
  const tapAt = (fighttime: number) => {
    bench.notice('16.7', { ...arenaManager.arenaInfo!, fighttime });
    bench.tap(checkSkip);
    return [arenaManager.skip, checkSkip.selected];
  };
  const [off, on] = [
    [false, false],
    [true, true],
  ];
  expect([9, 10, 10, 10, 0].map(tapAt)).toEqual([off, on, off, on, off]);
});

test('a bow counts at once, and the podium leads back to the arena', async () => {
  const { view } = SysRef.arenaParPanel;
  bench.tap(view.btnWorship);
  expect([view.visible, SysRef.arenaManager.isOpen]).toEqual([true, true]);
  bench.exchange();
  const podium = ArenaTop3Panel.getMe();
  await bench.until(() => podium.isOpen);
  const { btn1, btnClose } = podium.view;
  expect([view.visible, btn1.label]).toEqual([false, '0']);
  bench.tap(btn1);
  bench.exchange();
  expect([btn1.label, btn1.disabled]).toEqual(['1', true]);
  bench.notice('28.29', {});
  expect([btn1.label, btn1.disabled]).toEqual(['1', false]);
  btnClose.size(60, 60);
  bench.tap(btnClose);
  expect([podium.isOpen, view.visible, view.tabArena.selectedIndex]).toEqual([false, true, 0]);
});

test('a settlement that fails takes the player off the battlefield', async () => {
  const { arenaField } = SysRef;
  SysRef.arenaManager.challenge(rivals().array![0]!.target);
  bench.exchange();
  await bench.until(() => arenaField.isOpen && arenaField.resReady);
  bench.playOut(arenaField);
  bench.notice('16.9', { thecode: 5 });
  expect([arenaField.isOpen, ArenaRetPanel.getMe().isOpen]).toEqual([false, false]);
});

test('the latest fight stands first in the list', async () => {
  ArenaRetPanel.getMe().closeMe();
  const lost = { fightindex: 3, resulttype: 3, targetname: 's1.甲', thetime: 5 };
  bench.notice('16.18', { infos: [lost, { ...lost, fightindex: 4, thetime: 9 }] });
  const panel = ArenaChaRecord.getMe();
  await bench.until(() => panel.isOpen);
  expect(panel.view.listRecord.array!.map((log) => log!.fightindex)).toEqual([4, 3]);
  panel.closeMe();
});
