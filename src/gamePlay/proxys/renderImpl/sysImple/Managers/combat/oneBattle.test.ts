/*
 * Plays the client's battle managers against a sandbox server and checks what becomes of a battle
 * when the player leaves it, the line breaks or a second battle runs. The client queues its
 * messages in `bench.sent`, `bench.exchange()` passes them on and brings the answers, and
 * `bench.until` or `bench.opened` waits for the field or window that follows. `guest.ask` speaks
 * to the server past the client, so a battle can appear there that the client did not begin. The
 * managers are shared through `SysRef`, which is why the cleanup has to settle a test's battle
 * before the next player comes in.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { combatTimer } from '#engine';
import adventureTeams from '#sandbox/features/adventureTeams';
import arena from '#sandbox/features/arena';
import battles from '#sandbox/features/battles';
import dailyInstances from '#sandbox/features/dailyInstances';
import endless from '#sandbox/features/endless';
import heroes from '#sandbox/features/heroes';
import lineUps from '#sandbox/features/lineUps';
import tower from '#sandbox/features/tower';
import { fights } from '#sandbox/players/fights';
import { idOf } from '#sandbox/players/people';
import type { Guest } from '#sandbox/testing/Guest';
import { UIStage } from '#src/game/bry/render/sysTools/comp/uiStage/UIStage';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplBase } from '#src/game/resource/pattern/resource/templates/TplBase';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { FieldBench } from '#tests/FieldBench';
import { SysRef } from '../../SysRef';
import { ArenaField } from '../arena/ArenaField';
import { ArenaManager } from '../arena/ArenaManager';
import { ArenaParPanel } from '../arena/ArenaParPanel';
import { PvpParent } from '../arena/PvpParent';
import { AdvFmtManager } from '../card/shared/AdvFmtManager';
import { OperTipTpl } from '../chat/OperTipTpl';
import { BuffPanel } from '../EndlessPractice/BuffPanel';
import { EndlessPracField } from '../EndlessPractice/EndlessPracField';
import { EndlessPracticeManager } from '../EndlessPractice/EndlessPracticeManager';
import { FuncOpenManager } from '../funcOpen/FuncOpenManager';
import { DailyInsField } from '../ins/dailyIns/DailyInsField';
import { DailyInsManager } from '../ins/dailyIns/DailyInsManager';
import { PracticeTowerField } from '../practice/PracticeTowerField';
import { PracticeTowerManager } from '../practice/PracticeTowerManager';
import { SoundCtrl } from '../sound/SoundCtrl';
import { CombatInfoManager } from './CombatInfoManager';
import { StageFieldManager } from './stage/StageFieldManager';

/**
 * The keys are the names under which the tests read these managers from `SysRef`; the list after
 * them holds the server features that answer the requests.
 */
const bench = new FieldBench(
  {
    funcopenManager: FuncOpenManager,
    soundCtrl: SoundCtrl,
    advFmtManager: AdvFmtManager,
    combatInfoManager: CombatInfoManager,
    stageField: StageFieldManager,
    pvpParent: PvpParent,
    arenaParPanel: ArenaParPanel,
    arenaManager: ArenaManager,
    arenaField: ArenaField,
    practiceTower: PracticeTowerManager,
    practiceTowerField: PracticeTowerField,
    dailyInsManager: DailyInsManager,
    dailyInsField: DailyInsField,
    endlessPractice: EndlessPracticeManager,
    endlessPracField: EndlessPracField,
  },
  [battles, heroes, lineUps, adventureTeams, arena, tower, dailyInstances, endless],
);

TplBase.registerTpl(TplType.OPER_TIP, OperTipTpl);

let guest: Guest;

/**
 * Goes up with each test: `rich-0`, `rich-1` and so on, so no test inherits a battle or a run from
 * the player before it.
 */
let players = 0;

beforeEach(() => {
  guest = bench.play(`rich-${players++}`);
});

// The order matters: the current field ends its battle first, the exchange carries that to the
// server, and then the windows give way to the home screen. `curField` can be null, and then there
// is nothing to end.
afterEach(() => {
  const { combatChlgManager, funEntranceManager } = SysRef;
  combatChlgManager.curField?.checkFinishChlg();
  bench.exchange();
  funEntranceManager.changeUI2HomeMode(true);
});

/**
 * The instance id of the battle that the server holds open for the player, undefined when there is
 * none. This is the server's view, whereas `field.combating` is the client's.
 */
const running = () => fights.of(guest.player).open?.record.insid;
const asked = () => bench.sent.map(({ code }) => code);

/** Brings the player to the choice of a buff before the first wave. */
async function beginRun(): Promise<void> {
  guest.ask('13.8');
  const playeronlyid = idOf(guest.player);
  // The index gives the position, so card 1001 stands at 0, 1002 at 1 and 1003 at 2.
  const setinfos = [1001, 1002, 1003].map((cardonlyid, cardpos) => {
    return { playeronlyid, cardonlyid, cardpos };
  });
  guest.ask('7.4', 'pbSetFullDataFormation', { formationtype: 0, setinfos });
  SysRef.endlessPractice.goOn('buff');
  bench.exchange();
  await bench.opened(BuffPanel.getMe());
}

// Going home while the field loads does not stop the battle: it reaches `combating` with the field
// closed and `curField` null. Opening the tower again brings the same field back, and finishing
// there closes the battle on the server.
test('a battle whose field is still loading is left too, and goes on without the player', async () => {
  const { funEntranceManager, practiceTower, practiceTowerField: field } = SysRef;
  practiceTower.ask(1, 1);
  bench.exchange();
  funEntranceManager.changeUI2HomeMode(true);
  await bench.until(() => field.combating);
  expect([field.isOpen, SysRef.combatChlgManager.curField]).toEqual([false, null]);
  practiceTower.openMe();
  await bench.opened(field);
  field.checkFinishChlg();
  bench.exchange();
  expect(running()).toBeUndefined();
});

test('a pause ends with its battle', async () => {
  const { practiceTower, practiceTowerField: field, combatInfoManager: hud } = SysRef;
  practiceTower.ask(1, 1);
  bench.exchange();
  await bench.until(() => field.combating && field.resReady && hud.isOpen);
  bench.run(300);
  // Their pictures give them their size.
  for (const button of [hud.view.btnPause, hud.view.btnSkip]) button.size(90, 50);
  // Pausing sets the scale of the shared battle clock to 0. Skipping from there must set it back
  // to 1 and the label to 暂停 ("pause"), or the next battle would begin frozen.
  bench.tap(hud.view.btnPause);
  expect(combatTimer.scale).toBe(0);
  bench.tap(hud.view.btnSkip);
  expect([combatTimer.scale, hud.view.btnPause.label]).toEqual([1, '暂停']);
});

// The server already holds battle 2001 when the buff is chosen, so the wave cannot begin and 2001
// stays open. The run must survive this: its window opens again with 继续挑战 ("continue the
// challenge"), and once 2001 is settled the same button begins battle 9001.
test('a run of the endless trial stays when another battle is in its way', async () => {
  const { endlessPractice, endlessPracField: field } = SysRef;
  const panel = BuffPanel.getMe();
  await beginRun();
  // Somebody begins another battle meanwhile, as on a second device.
  guest.ask('7.18', 'stDailyInsQueryIn', { nType: 1, nLevel: 1 });
  panel.chooseBuff();
  bench.exchange();
  bench.exchange();
  expect([panel.isOpen, running()]).toEqual([false, 2001]);
  endlessPractice.closeMe();
  endlessPractice.openMe();
  bench.exchange();
  await bench.opened(endlessPractice);
  const { btnCha } = endlessPractice.view;
  expect([running(), endlessPractice.isOpen, btnCha.label]).toEqual([2001, true, '继续挑战']);
  // Settles 2001 on the server without the client's doing, which clears the way for the wave.
  guest.ask('7.12', 'pbQueryFightResult', { Giveup: 0 });
  bench.run(500);
  bench.tap(btnCha);
  bench.exchange();
  await bench.until(() => field.combating);
  expect([field.isOpen, running()]).toEqual([true, 9001]);
});

// Both cases lose the `13.10` that the client sends after a won wave. In the second, the client
// has already heard `13.7` with index 2 but has no battle for it yet. Either way the button must
// lead to 9002, not back to 9001.
test.each([
  ['between two waves', false],
  ['between the news of a wave and its battle', true],
])('a line that breaks %s takes the player to the window that goes on', async (_, isTold) => {
  const { endlessPractice, endlessPracField: field } = SysRef;
  await beginRun();
  BuffPanel.getMe().chooseBuff();
  bench.exchange();
  bench.exchange();
  await bench.until(() => field.combating && field.resReady);
  // Written into the server's own record, so the wave counts as won whatever the fight computed.
  fights.of(guest.player).open!.record.win = true;
  field.checkFinishChlg();
  bench.exchange();
  expect([field.isOpen, asked()]).toEqual([true, ['13.10']]);
  // Emptied before another exchange, so `13.10` does not reach the server.
  bench.sent.length = 0;
  if (isTold) bench.notice('13.7', { index: 2 });
  bench.loseLine();
  await bench.opened(endlessPractice);
  expect([field.isOpen, endlessPractice.view.btnCha.label]).toEqual([false, '继续挑战']);
  bench.sent.length = 0;
  bench.tap(endlessPractice.view.btnCha);
  bench.exchange();
  await bench.until(() => field.isOpen);
  expect(running()).toBe(9002);
});

// The finish is not exchanged here; the two notices play the server's answer by hand. The first
// interruption finds the choice still open and changes nothing. The second comes after the choice,
// whose request was dropped, and closes the panel and the field in favour of the window of the
// run.
test('a lost line leaves the player to the choice of a buff, and leads him away once he has chosen', async () => {
  const { endlessPractice, endlessPracField: field } = SysRef;
  const panel = BuffPanel.getMe();
  await beginRun();
  panel.chooseBuff();
  for (let times = 0; times < 2; times++) bench.exchange();
  await bench.until(() => field.combating && field.resReady);
  field.checkFinishChlg();
  bench.notice('7.13', { thecode: 5, insid: 9001, win: true });
  bench.notice('13.5', { buff: [{ itemid: 201, itemcount: 1 }], nextIndex: 6 });
  await bench.opened(panel);
  bench.call('playInterrupted');
  expect([field.isOpen, panel.isOpen]).toEqual([true, true]);
  panel.chooseBuff();
  // None of it has reached the server.
  bench.sent.length = 0;
  bench.call('playInterrupted');
  await bench.opened(endlessPractice);
  expect([field.isOpen, panel.isOpen]).toEqual([false, false]);
});

test('a line that breaks twice around the end of a wave leaves the player on the field', async () => {
  const { endlessPracField: field } = SysRef;
  await beginRun();
  BuffPanel.getMe().chooseBuff();
  for (let times = 0; times < 2; times++) bench.exchange();
  await bench.until(() => field.combating && field.resReady);
  fights.of(guest.player).open!.record.win = true;
  // Loses what is still queued, breaks the line and lets the client hear the server again after
  // `2.5`. The second call comes right after the finish, so the news of it is lost; reaching 9002
  // shows that the client has sent it again.
  const breakLine = () => {
    bench.sent.length = 0;
    bench.loseLine();
    guest.ask('2.5');
    bench.hearServer();
  };
  breakLine();
  field.checkFinishChlg();
  breakLine();
  for (let times = 0; times < 2; times++) bench.exchange();
  await bench.until(() => field.combating);
  expect([field.isOpen, running()]).toEqual([true, 9002]);
});

test.each([
  ['before another one begins', true],
  ['while another one plays', false],
])('after a lost line a battle that ends unseen %s leaves that its result', async (_, isFirst) => {
  const { dailyInsField: unseen, practiceTower, practiceTowerField: field } = SysRef;
  guest.ask('7.18', 'stDailyInsQueryIn', { nType: 1, nLevel: 1 });
  bench.hearServer();
  await bench.until(() => unseen.combating && unseen.resReady);
  SysRef.funEntranceManager.changeUI2HomeMode(true);
  guest.ask('2.5');
  bench.hearServer();
  if (isFirst) unseen.checkFinishChlg();
  // Takes the queued messages out so that the request for the tower goes first; they return once
  // the tower battle plays. Their late answers must not disturb that battle, so the field is
  // expected to be open still, with its result shown and nothing left to send.
  const delayed = bench.sent.splice(0);
  practiceTower.ask(1, 1);
  bench.exchange();
  await bench.until(() => field.combating && field.resReady);
  if (!isFirst) unseen.checkFinishChlg();
  bench.sent.push(...delayed);
  bench.exchange();
  field.checkFinishChlg();
  bench.exchange();
  await bench.until(() => UIStage.getInstance().hasResult);
  expect([field.isOpen, asked()]).toEqual([true, []]);
  // The stage is shared, so a result left open would satisfy `hasResult` in the next test at once.
  UIStage.getInstance().closeOtherChlgRetPanel(null);
});

// Code 10 comes twice, before the arena battle and after its start, with the 0 of the first
// challenge between them. The text, which says that another battle is under way, appears for the
// first alone: three results stand against one message.
test.each([true, false])(
  'that another battle runs is news only without an own one; skipped: %s',
  async (skip) => {
    const { arenaField, arenaManager } = SysRef;
    const told = vi.spyOn(SendMsgTools, 'message');
    const results: number[] = [];
    SendMsgTools.addOperMsgHandler('16.12', (_code, result) => results.push(result));
    bench.notice('16.12', { thecode: 10 });
    arenaManager.skip = skip;
    await fightInArena();
    arenaManager.view.listChaPlayer.array![1]!.challenge();
    bench.exchange();
    arenaManager.skip = false;
    expect([results, told.mock.calls]).toEqual([[10, 0, 10], [['另一场战斗正在进行']]]);
    told.mockRestore();
    // With `skip` the condition holds at once, as there is no field to wait for. Otherwise the
    // wait lets the arena field get going.
    await bench.until(() => skip || arenaField.combating);
  },
);

const fightInTower = () => SysRef.practiceTower.ask(1, 1);

/**
 * Ends with the challenge to the first opponent of the list. The caller still has to exchange
 * before the battle can begin.
 */
async function fightInArena(): Promise<void> {
  const { arenaManager, arenaParPanel } = SysRef;
  await bench.open(arenaParPanel);
  await bench.until(() => arenaManager.isOpen);
  bench.exchange();
  bench.run(1000);
  arenaManager.view.listChaPlayer.array![0]!.challenge();
}

test.each([
  ['the tower', 'practiceTowerField', fightInTower],
  ['the arena', 'arenaField', fightInArena],
] as const)('after a lost line %s tells its result once no battle is seen', async (...row) => {
  const [, name, challenge] = row;
  const { dailyInsField: next, dailyInsManager, funEntranceManager, [name]: field } = SysRef;
  // Such a battle has no result to show.
  const hasPassed = vi.spyOn(dailyInsManager, 'hasPassed').mockReturnValue(true);
  await challenge();
  bench.exchange();
  await bench.until(() => field.combating && field.resReady);
  funEntranceManager.changeUI2HomeMode(true);
  guest.ask('2.5');
  bench.hearServer();
  guest.ask('7.18', 'stDailyInsQueryIn', { nType: 1, nLevel: 1 });
  bench.hearServer();
  await bench.until(() => next.combating && next.resReady);
  // Both battles end unseen, the earlier one first. The daily instance counts as passed and shows
  // no result, so the one awaited below must belong to the tower or the arena.
  for (const one of [field, next]) one.checkFinishChlg();
  bench.exchange();
  await bench.until(() => UIStage.getInstance().hasResult);
  UIStage.getInstance().closeOtherChlgRetPanel(null);
  hasPassed.mockRestore();
});
