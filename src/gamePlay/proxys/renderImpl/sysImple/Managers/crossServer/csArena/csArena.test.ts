/*
 * Drives the ring feature from end to end: its managers and windows run on a bench whose sandbox
 * server plays the other side. `exchange` lets what was sent be answered, while `notice` puts in a
 * single message by hand, for cases that the sandbox would not produce. The helpers below lead up
 * to an opponent's teams or through a whole series, and the tests go on from there. Manager and
 * windows are shared by the tests, so each test has to close what it opened and undo the switches
 * it set. The tests of scores, ranks and robot teams call plain functions and open no window.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { showRecord } from '#sandbox/battle/showRecord';
import lineUps from '#sandbox/features/lineUps';
import ring from '#sandbox/features/ring';
import { clock } from '#sandbox/time/Clock';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { FieldBench } from '#tests/FieldBench';
import { SysRef } from '../../../SysRef';
import { CardFormatManager } from '../../card/format/CardFormatManager';
import { CombatInfoManager } from '../../combat/CombatInfoManager';
import { ChlgFailPanel } from '../../combat/result/ChlgFailPanel';
import { CombatStatisticsPanel } from '../../combat/result/CombatStatisticsPanel';
import { MatchTip } from '../../combat/shared/MatchTip';
import { FuncOpenManager } from '../../funcOpen/FuncOpenManager';
import { IntroPanel } from '../../messageBox/IntroPanel';
import { MapActType } from '../../Others/MapActType';
import { MainTaskManager } from '../../task/MainTaskManager';
import { CSArenaField } from './CSArenaField';
import { CSArenaManager } from './CSArenaManager';
import { bestRank } from './ringRanks';
import { keptScore, scoreOf } from './ringSeries';
import { teamsOfRobot } from './ringTeams';
import { CSArenaFailPanel } from './tips/CSArenaFailPanel';
import { CSArenaObsTip } from './tips/CSArenaObsTip';
import { CSArenaSucPanel } from './tips/CSArenaSucPanel';
import { RecTip } from './tips/RecTip';

/**
 * The keys match the names by which managers are read from `SysRef` here. One is read right below,
 * so the bench has to be built first.
 */
const bench = new FieldBench(
  {
    funcopenManager: FuncOpenManager,
    cardFormatManager: CardFormatManager,
    combatInfoManager: CombatInfoManager,
    mainTaskManager: MainTaskManager,
    csArenaManager: CSArenaManager,
  },
  [lineUps, ring],
);
const manager = SysRef.csArenaManager;
const teams = CSArenaObsTip.getMe();

/** What has floated over the screens. */
const told = vi.spyOn(SendMsgTools, 'message').mockImplementation(() => {});
/**
 * Unlike `told`, this spy keeps the real method running and only records its calls.
 */
const results = vi.spyOn(SendMsgTools, 'msgByOper');

beforeAll(() => {
  clock.set('2024-03-05T12:00+08:00');
});

// Clearing drops the recorded calls alone; `told` stays silenced for the next test.
beforeEach(() => {
  told.mockClear();
  results.mockClear();
});

const result = () => [CSArenaSucPanel, CSArenaFailPanel].map((one) => one.getMe());
/**
 * Despite the `!` this is undefined while neither panel is open, and tests rely on that to see
 * that no result is shown.
 */
const openResult = () => result().find((panel) => panel.isOpen)!;
/**
 * `Object(body)` turns a missing body into an empty object, so that reading `querytype` cannot
 * throw.
 */
const asked = (querytype: number) =>
  bench.sent.filter(({ code, body }) => code === '31.3' && Object(body).querytype === querytype);

/** Goes to the ring and looks at the teams of the last opponent. */
async function meetSomebody(): Promise<void> {
  bench.play('rich');
  manager.open2Msg();
  await bench.opened(manager);
  bench.exchange();
  // The opponents have to be there before one can be met, hence the exchange before this line; the
  // one after it brings the answer about his teams.
  manager.meet(manager.MyInfo!.targets.at(-1)!);
  bench.exchange();
  await bench.opened(teams);
}

/** Watches a series to its end; `meanwhile` happens in its first battle. */
async function watchSeries(meanwhile = () => {}): Promise<void> {
  bench.exchange();
  await bench.opened(MatchTip.getMe());
  MatchTip.getMe().closeMe();
  const field = CSArenaField.getMe();
  // `meanwhile` may run only once the field is open, its resources are ready and the combat window
  // is up; earlier it would hit the loading and not the first battle.
  await bench.until(() => field.isOpen && field.resReady && SysRef.combatInfoManager.isOpen);
  meanwhile();
  bench.playOut(field, 250);
  await bench.until(() => !!openResult());
  bench.run(300);
}

/**
 * Read anew at each call, because either of the two panels may be the open one.
 */
const cards = () => openResult().view.listRoll.cells;

test('a series is watched battle by battle; then one of three cards is free', async () => {
  // A spy on the setter records each assignment as a call, so the announcements can be read in
  // order. It has to be in place before the series starts.
  const announced = vi.spyOn(SysRef.combatInfoManager, 'played', 'set');
  await meetSomebody();
  bench.tap(teams.view.btnChlg2);
  bench.tap(teams.view.btnChlg2);
  // The second tap falls before any answer and must not ask for a second fight.
  expect(asked(2)).toHaveLength(1);
  // What was on its way is lost with the connection, but not the series.
  await watchSeries(() => bench.loseLine());
  // The winner of the first battle is left open, so the second announcement may be 1:0 or 0:1. A
  // third battle may follow and is cut off by the slice.
  expect(announced.mock.calls.slice(0, 2)).toEqual([
    [{ played: '第1场', res: '0:0' }],
    [{ played: '第2场', res: expect.stringMatching(/^(1:0|0:1)$/) }],
  ]);
  expect(manager.isOpen).toBe(true);

  const [first, second] = cards();
  // With a refusal the cards are as free as before.
  bench.tap(second!.controls.iMask);
  // Forgets the request that is about to be refused, so that the count below starts after the
  // refusal.
  bench.sent.length = 0;
  // `maincmd` 31 with `subcmd` 3 names the refused command, the same "31.3" that `asked` looks
  // for.
  bench.notice('2.6', { maincmd: 31, subcmd: 3, code: 1 });
  bench.tap(first!.controls.iMask);
  bench.tap(second!.controls.iMask);
  // Closing now would turn another card, for money.
  openResult().closeMe();
  // Two taps and a close came after the refusal, yet only the first tap may have sent a request.
  expect(asked(5)).toHaveLength(1);
  bench.exchange();
  bench.run(500);
});

test('whoever has gone elsewhere before the series has come reads how it has ended', async () => {
  await meetSomebody();
  bench.tap(teams.view.btnChlg2);
  // Leaves the ring while the answer is still due; another window is then open when the series
  // comes, and the result is awaited only after that one has closed.
  SysRef.funEntranceManager.changeUI2HomeMode(true);
  await bench.open(IntroPanel.getMe());
  bench.exchange();
  IntroPanel.getMe().closeMe();
  await bench.until(() => !!openResult());
  openResult().closeMe();
  bench.exchange();
});

test('whoever skips the series sees only its end, and leaves with the free card', async () => {
  await meetSomebody();
  teams.view.btnSkip.selected = true;
  bench.tap(teams.view.btnChlg2);
  bench.exchange();
  await bench.until(() => !!openResult());
  expect(CSArenaField.getMe().combating).toBe(false);
  bench.run(300);
  bench.tap(openResult().view.btnDone);
  // Two checks in one: no result is open any more, and leaving by the button has sent exactly one
  // request for a card.
  expect([openResult(), asked(5)]).toMatchObject([undefined, [{ body: { parm1: 0 } }]]);
  teams.view.btnSkip.selected = false;
});

test('after a lost line an opponent who is not offered any more is neither shown nor fought', async () => {
  await meetSomebody();
  const lineUp = vi.spyOn(SysRef.cardFormatManager, 'openID').mockImplementation(() => {});
  bench.tap(teams.view.btnFmt);
  // The second argument is the callback that starts the fight from the line-up window. It has to
  // be taken before `mockRestore`, which also forgets the recorded calls.
  const fight = lineUp.mock.lastCall![1]!;
  lineUp.mockRestore();
  const { targets } = manager.MyInfo!;
  const last = targets.at(-1)!;
  // The same opponents come again, so the window may stay; only the next message, with another
  // `botid`, closes it.
  bench.notice('31.4', { ...manager.MyInfo, targets });
  expect(teams.isOpen).toBe(true);
  // Somebody else stands in his place now.
  bench.notice('31.4', { ...manager.MyInfo, targets: [{ ...last, botid: last.botid - 1 }] });
  expect(teams.isOpen).toBe(false);
  // The callback still belongs to the opponent who is gone: it must send no challenge and report
  // result 3 of "31.7" instead.
  fight();
  expect(asked(2)).toEqual([]);
  expect(results).toHaveBeenCalledWith('31.7', 3);
});

test('the cards of a series stay when another battle has ended', async () => {
  await meetSomebody();
  teams.view.btnSkip.selected = true;
  bench.tap(teams.view.btnChlg2);
  bench.exchange();
  await bench.until(() => !!openResult());
  const defeat = ChlgFailPanel.getMe();
  defeat.showPanel(MapActType.CHLG_BOOK, 15001);
  bench.run(1000);
  // The defeat has to wait behind the open result, and it appears only after that has been closed.
  expect([!!openResult(), defeat.isOpen]).toEqual([true, false]);
  openResult().closeMe();
  await bench.opened(defeat);
  defeat.closeMe();
  teams.view.btnSkip.selected = false;
});

test('a series that is told twice is played once, and whoever leaves it sees how it has ended', async () => {
  bench.play('rich');
  await bench.open(manager);
  const first = showRecord(21001);
  // Differs from `first` in `win` alone, which is enough to count as another battle. Of first,
  // first, second, second the store therefore keeps two.
  const second = { ...first, win: !first.win };
  for (const fightresult of [first, first, second, second]) {
    bench.notice('31.8', { resultid: 5, fresult: { resulttype: 1, fightresult } });
  }
  const outcome = { resultid: 5, myfinalwin: true, mypointnew: 7 };
  bench.notice('31.7', outcome);
  bench.notice('31.7', outcome);
  // The second outcome finds no battles left, but its series was taken just before, so it must not
  // be reported as a missing recording.
  expect(told).not.toHaveBeenCalled();
  MatchTip.getMe().closeMe();
  const field = CSArenaField.getMe();
  await bench.until(() => field.isOpen && field.resReady);
  field.closeMe();
  await bench.until(() => !!openResult());
  bench.run(300);
  expect(field.combating).toBe(false);
  const statistics = vi.spyOn(CombatStatisticsPanel.prototype, 'showStatisticses');
  bench.tap(openResult().view.btnStatistics);
  // The first argument holds the battles of the series: four messages came, two battles remain.
  expect(statistics.mock.calls[0]![0]).toHaveLength(2);
  openResult().closeMe();

  // A battle that was only watched again ends without a word.
  field.playRec([{ resulttype: 1, fightresult: first }], null, 1);
  await bench.until(() => field.isOpen && field.resReady);
  field.closeMe();
  bench.run(500);
  expect([field.combating, openResult(), RecTip.getMe().isOpen]).toEqual([false, undefined, false]);
});

test('battles in a place that the tables lack are left out, and the series ends', async () => {
  bench.play('rich');
  await bench.open(manager);
  // Only the place is unknown; the rest of the record is sound, so nothing else can be why the
  // battle is left out.
  const unknown = { ...showRecord(21001), insid: 999 };
  bench.notice('31.8', { resultid: 9, fresult: { resulttype: 1, fightresult: unknown } });
  bench.notice('31.7', { resultid: 9, myfinalwin: true });
  await bench.opened(CSArenaSucPanel.getMe());
  expect(CSArenaField.getMe().chlgInfo).toBeNull();
  openResult().closeMe();
});

test('an outcome without its battles changes nothing', () => {
  const before = manager.myPoint;
  bench.notice('31.7', { resultid: 77, mypointnew: 5 });
  expect(told).toHaveBeenCalledWith('未找到录像数据：77');
  // An outcome that is turned down must not bring its new points along either.
  expect(manager.myPoint).toBe(before);
});

test('robots, items and heroes that the tables lack leave their places free', async () => {
  await meetSomebody();
  teams.closeMe();
  // A negative id makes it a robot, and since the table has no such row, `robotOf` answers with
  // the nameless one whose name is checked below.
  const robot = { botid: -999, rank: 3, point: 5 };
  bench.notice('31.6', { targets: [robot] });
  bench.run(20);
  expect(manager.view.listModel.cells[0]!.controls.name.text).toBe('虚位以待');
  manager.meet(manager.MyInfo!.targets[0]!);
  await bench.opened(teams);
  teams.closeMe();
  // Nobody has defended any of the teams.
  bench.notice('31.8', { resultid: 8, fresult: { resulttype: 0 } });
  bench.notice('31.7', { resultid: 8, myfinalwin: true, targetbotid: -999 });
  await bench.opened(CSArenaSucPanel.getMe());
  bench.notice('31.13', { fightid: 8, prizeitems: [{ itemid: 987654, itemcount: 1 }] });
  bench.run(20);
  expect(cards()).toHaveLength(1);
  bench.tap(openResult().view.btnStatistics);
  openResult().closeMe();

  // A player with a hero of a later version, and the record of a battle with another one.
  const hero = { cardid: 999_999, cardlev: 3, cardonlyid: 1 };
  const team = { onlyId: [1], scoreVal: 9 };
  const simpleinfo = { onlyId: 5, myname: '<b>x</b>' };
  // `teamsOfPlayer` looks teams up by their type of line-up, so the same team is put at each index
  // from 0 to 6.
  const formationOnlyIds = Array(7).fill(team);
  bench.notice('31.6', { targets: [{ target: simpleinfo, rank: 1 }] });
  manager.meet(manager.MyInfo!.targets[0]!);
  bench.notice('31.9', { display: { simpleinfo, formations: [hero], formationOnlyIds } });
  await bench.opened(teams);
  // Markup in a player's name has to arrive as plain text.
  expect(teams.view.labName1.text).toBe('<b>x</b>');
  expect(teams.view.listTeam1.cells).toHaveLength(3);
  teams.closeMe();
  const record = RecTip.getMe();
  // As a number it would be the id of another battle.
  const fightid = '9007199254740993';
  record.open({ thetime: 1, player1: null, player2: null, fightids: [fightid], win: true });
  await bench.opened(record);
  // The id must travel as a string: 9007199254740993 is 2^53 + 1 and would become 9007199254740992
  // as a number.
  expect(bench.sent.at(-1)).toMatchObject({ code: '31.38', body: { queryfightid: fightid } });
  const carobjs = [{ cardid: 999_999, cardlev: 3, isplayerteam: true, cardpos: 0 }];
  bench.notice('31.39', { fightid, fightresult: { win: true, carobjs } });
  bench.run(20);
  expect(record.view.labRes.text).toBe('1:0');
});

// Each battle is given as `resulttype` and `win`; without `win` there was no fight, and type 0
// then counts as won. So [1, true], [1, false], [0] are won, lost, won: 2:1.
test.each([
  ['1:0', [[0]]],
  ['1:1', [[0], [2]]],
  ['2:1', [[1, true], [1, false], [0]]],
] as const)('battles without a fight count too: %s', (score, battles) => {
  const series = battles.map(([resulttype, win]) => {
    const fightresult = win === undefined ? null : ({ win } as netData.pbFightResult);
    return { resulttype, fightresult };
  });
  expect(scoreOf(series)).toBe(score);
});

// Three ids need ceil(3 / 2) = 2 wins. A series won without any fight is thus 2:0, and one lost
// with a single lost fight is 0:2, not 0:1.
test.each([
  // Ids of the kept battles, who has won the series, who has won the battles.
  ['2:0', [1, 2, 0], true, [true, true]],
  ['2:0', [1, 2], true, [true, true]],
  ['1:2', [1, 2, 3], false, [false, true, false]],
  ['2:0', [0, 0, 0], true, []],
  ['0:2', [0, 1, 0], false, [false]],
])('the score of a kept series is %s', (score, fightids, win, wins) => {
  expect(
    keptScore(
      { fightids, win },
      wins.map((one) => ({ win: one })),
    ),
  ).toBe(score);
});

test.each([
  [5, 3, 3],
  [5, -1, 5],
  [0, -1, '无'],
])('of the ranks %i and %i the best is %s', (history, now, best) => {
  expect(bestRank(history, now)).toBe(best);
});

test('the best robots hide two of their teams, the others one', () => {
  bench.play('rich');
  const robot = { id: -1, name: '', level: 1, head: 0, body: 0, cp1: 1, cp2: 2, cp3: 3 };
  // Holds one id twice and the ids out of order, to show that each hero appears once and sorted.
  const fmt = '1000002_0|1000001_1|1000002_2';
  const shown = (rank: number) =>
    teamsOfRobot({ ...robot, fmt1: fmt, fmt2: fmt, fmt3: fmt }, rank).map(({ cp, fmts }) => [
      cp,
      fmts.map(({ CardID }) => CardID),
    ]);
  const both = [1_000_001, 1_000_002];
  // Rank 20 is the last that hides two teams, and 21 the first that hides one. A hidden team shows
  // neither its power nor its heroes.
  expect(shown(20)).toEqual([
    [0, []],
    [0, []],
    [3, both],
  ]);
  expect(shown(21)).toEqual([
    [0, []],
    [2, both],
    [3, both],
  ]);
});

test('a robot that is tapped before the teams of a player have come stays a robot', async () => {
  await meetSomebody();
  teams.closeMe();
  const player = manager.MyInfo!.targets.find(({ botid }) => botid >= 0)!;
  manager.meet(player);
  // Only `botid` changes, and its sign alone decides who is a robot. The teams of the player are
  // still on their way at this point.
  manager.meet({ ...player, botid: -1 });
  await bench.opened(teams);
  const { labName1 } = teams.view;
  const name = labName1.text;
  // Now the late answer about the player arrives, and it must not replace the robot on the screen.
  bench.exchange();
  expect(labName1.text).toBe(name);
});
