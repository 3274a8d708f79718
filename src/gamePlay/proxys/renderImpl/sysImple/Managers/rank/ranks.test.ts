/*
 * Checks the rankings from both ends: client windows opened on a `ScreenBench` are fed with
 * handmade notices, and a `Sandbox` server answers the requests of a `Guest`. The test of the
 * goals joins the two by handing the server's answers to the client's `RankRewardManager`. The
 * bench and its tables are set up once and shared, and only the login is repeated before each
 * test. The last test needs neither side and checks the bands alone.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import type { ProtoBody } from '#engine';
import ranks from '#sandbox/features/ranks';
import serverGoals from '#sandbox/features/serverGoals';
import { Sandbox } from '#sandbox/Sandbox';
import { Guest } from '#sandbox/testing/Guest';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { WealthType } from '#src/gamePlay/proxys/logicImpl/types/WealthType';
import { fillItems } from '#tests/fillItems';
import { fillTable } from '#tests/fillTable';
import { ScreenBench } from '#tests/ScreenBench';
import { readRows } from '#tools/tables/readRows';
import { SysRef } from '../../SysRef';
import { FeatureTool } from '../feature/shared/FeatureTool';
import { FuncOpenManager } from '../funcOpen/FuncOpenManager';
import { OthersManager } from '../Others/OthersManager';
import { RankEntranManager } from './RankEntranManager';
import { RankManager } from './RankManager';
import { RankRewardManager } from './RankRewardManager';
import { bandAt, bandsOf } from './shared/bands';

const bench = new ScreenBench({
  othersManager: OthersManager,
  funcopenManager: FuncOpenManager,
  rankentranManager: RankEntranManager,
  rankManager: RankManager,
  rankRewardManager: RankRewardManager,
});

// Uses the rows that `readRows` delivers, so the test of the goals relies on 401 being the first
// goal of type 3 there.
fillTable(TplType.RANK_ACH, ...readRows(TplType.RANK_ACH));
fillItems({ 701002: {}, 204001: {}, 204002: {}, 204003: {} });

beforeEach(() => {
  // This level is the "40级" that the player's own line shows while he is not in the list.
  bench.logIn({ level: 40 });
});

const entry = (szName: string, guid: number, dwValue: number) => ({ szName, guid, dwValue });

test('a list shows who has which place, and the player below it', async () => {
  LoginInfo.loginRole = 's1.我';
  MyLogicData.data.OnlyId = 9;
  const { listRank, boxMine, box0, box2 } = await openLevels();
  const answer = (_type: number, ...info: object[]) =>
    bench.notice('16.2', { retmsgValid: true, _type, info, tops: [], cardInfo: [] });
  // The player is missing from this answer, so his line falls back to his own level, and with two
  // entries the third box stays free.
  answer(2, entry('s1.甲', 7, 60), entry('s1.乙', 8, 50));
  expect([listRank.array!.length, boxMine.controls.labRank.text]).toEqual([2, '未上榜']);
  expect([boxMine.controls.val.text, box2.controls.name.text]).toEqual(['40级', '虚位以待']);
  MyLogicData.data.wealth.sv(WealthType.LEVEL, 41);
  bench.call('masterLevelChange');
  expect(boxMine.controls.val.text).toBe('41级');
  // Now he is in the list, and the value there, 55, wins over his own level of 41.
  answer(2, entry('s1.甲', 7, 60), entry('s1.我', 9, 55));
  expect(boxMine.controls.val.text).toBe('55级');
  // A list of another kind than the open one must change nothing, so the first box keeps its name.
  answer(14, entry('s1.丙', 7, 60));
  expect(box0.controls.name.text).toBe('s1.甲');
  // Drops the messages sent so far, so that only the taps count. The own line carries guid 9, the
  // same as `OnlyId`, and must send nothing; the first box asks for guid 7.
  bench.sent.length = 0;
  for (const box of [boxMine, box0]) bench.tap(box);
  expect(bench.sent).toMatchObject([{ code: '2.16', body: { dwOnlyId: 7 } }]);
});

test("the border in the player's own line is over when its time is", async () => {
  const looks = { roleInfoManager: { borderID: 4 }, borderSetManager: { getExpreT: () => 900 } };
  Object.assign(SysRef, looks);
  const dress = vi.spyOn(FeatureTool, 'setCosPortBorder');
  const { boxMine } = await openLevels();
  // With an empty `info` there are no rows, which leaves the own line as the last one to set a
  // border.
  bench.notice('16.2', { retmsgValid: true, _type: 2, info: [], tops: [] });
  expect(dress).toHaveBeenLastCalledWith(boxMine.controls.imgBorder, 4, 900);
  Object.assign(SysRef, { roleInfoManager: undefined, borderSetManager: undefined });
});

test('the tab of the tower waits for its own list, not for that of the endless trial', async () => {
  // Here 4 is the position of a tab, while `_type` 4 in the notice is the kind `ENDLESS`. The
  // equal numbers must not let that list in.
  SysRef.rankManager.openWithIndex(4);
  await bench.opened(SysRef.rankManager);
  bench.notice('16.2', { retmsgValid: true, _type: 4, info: [entry('s1.甲', 7, 60)] });
  expect(SysRef.rankManager.view.listRank.array).toEqual([]);
});

/**
 * Opens the tab at index 2, checks that this sent a single request, for kind 2, and returns the
 * view while the list is still unanswered.
 */
async function openLevels() {
  SysRef.rankManager.openWithIndex(2);
  await bench.opened(SysRef.rankManager);
  expect(bench.sent).toMatchObject([{ code: '16.1', body: { _type: 2 } }]);
  return SysRef.rankManager.view;
}

test.each([1, 2, 6, 7, 12])('the server ranks everybody by kind %i', (_type) => {
  const server = new Sandbox();
  server.add(ranks);
  const guest = new Guest(server, 'rich');
  guest.ask('16.1', 'stQueryRank', { _type });
  const [[code, body]] = guest.heard as [[string, netData.stQueryRank_Ret]];
  const values = body.info.map(({ dwValue }) => dwValue);
  expect([code, body.tops.length]).toEqual(['16.2', 3]);
  // Sorts a copy, as `sort` works in place and would otherwise compare the array with itself.
  expect(values).toEqual([...values].sort((a, b) => b - a));
  // Kinds 1, 2 and 6 rank players and bring no cards; 7 and 12 rank heroes and bring one card for
  // each row.
  expect(body.cardInfo).toHaveLength(_type < 7 ? 0 : values.length);
});

test('everybody gets the reward of a goal once somebody has reached it', async () => {
  const server = new Sandbox();
  for (const feature of [ranks, serverGoals]) server.add(feature);
  const guest = new Guest(server, 't1');
  const ask = (opttype: number, chartachindex = 0) => {
    guest.ask('28.1', 'pbChartAchQueryOpt', { opttype, chartachindex });
    return guest.heard[0]!;
  };
  // Somebody in the sandbox has reached 401, nobody 503; the expectation below confirms this
  // before the claims build on it.
  const [easy, hard] = [401, 503];
  const [, { infos }] = ask(1) as [string, netData.pbChartAchSimpleInfo];
  const reached = infos.map(({ chartachindex }) => chartachindex);
  expect([reached.includes(easy), reached.includes(hard)]).toEqual([true, false]);
  expect(ask(2, easy)).toMatchObject(['28.3', { chartachindex: easy }]);

  const { rankRewardManager } = SysRef;
  bench.notice('28.2', { infos });
  rankRewardManager.openWithType(3);
  await bench.opened(rankRewardManager);
  const [first] = rankRewardManager.view.listRank.array!;
  expect(first).toMatchObject({ goal: { id: easy }, claimed: false });
  // Each pair is a goal and the expected result code: 0 for the first claim, 1 for claiming the
  // same goal again, 2 for a goal that nobody has reached. The client gets all three results, so
  // the final check also shows that the failures do not undo the claim.
  for (const [goal, code] of [
    [easy, 0],
    [easy, 1],
    [hard, 2],
  ] as const) {
    const [, result] = ask(0, goal);
    expect(result).toMatchObject({ code, parm1: 0, parm2: goal });
    bench.notice('2.6', result as ProtoBody);
  }
  expect(rankRewardManager.view.listRank.array![0]).toMatchObject({ claimed: true });
});

test('a place belongs to the first band that reaches it', () => {
  const bands = bandsOf(
    [1, 2, 3, 10, 20],
    (last) => last,
    (last) => [{ dwBaseId: last }],
  );
  // Single places have no description, shown here as ''. The row ending at 10 follows the one
  // ending at 3, hence "4 - 10".
  expect(bands.map(({ rankDesc = '' }) => rankDesc)).toEqual(['', '', '', '4 - 10', '11 - 20']);
  // Covers both edges: 10 still belongs to the band that ends there, 11 opens the next, and 0, -1
  // and 21 have none.
  const places = [-1, 0, 2, 4, 10, 11, 21];
  const ranks = places.map((place) => bandAt(bands, place)?.rank);
  expect(ranks).toEqual([undefined, undefined, 2, 10, 10, 20, undefined]);
});
