/*
 * Plays the ladder's panels from the search through the fight to the result, and checks what they
 * show and which requests they send. One bench serves all tests, so beforeEach gives the player a
 * line-up and a standing again and opens the ladder and then the search panel. Requests gather in
 * bench.sent until exchange() has them answered, while notice() hands the client a message
 * directly. A test that leaves a search, a countdown or a panel behind ends it itself, mostly by
 * loseLine() or closeMe().
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import battles from '#sandbox/features/battles';
import heroes from '#sandbox/features/heroes';
import lineUps from '#sandbox/features/lineUps';
import tiers from '#sandbox/features/tiers';
import videos from '#sandbox/features/videos';
import type { Player } from '#sandbox/Player';
import { heroesOf } from '#sandbox/players/heroes';
import { lineUps as teams } from '#sandbox/players/lineUps';
import { standingOf } from '#sandbox/tiers/standings';
import { clock } from '#sandbox/time/Clock';
import { FieldBench } from '#tests/FieldBench';
import { SysRef } from '../../../SysRef';
import { CardFormatManager } from '../../card/format/CardFormatManager';
import { ChatManager } from '../../chat/ChatManager';
import { FuncOpenManager } from '../../funcOpen/FuncOpenManager';
import { MessageBox } from '../../messageBox/MessageBox';
import { VideoManager } from '../../video/VideoManager';
import { KingsRoadManager } from './KingsRoadManager';
import { KRChlgRcdDetailPanel } from './KRChlgRcdDetailPanel';
import { KRChlgRcdPanel } from './KRChlgRcdPanel';
import { KRChlgRetPanel } from './KRChlgRetPanel';
import { KRField } from './KRField';
import { KRFindFoePanel } from './KRFindFoePanel';
import { KROperType } from './KROperType';
import { KRSeasonRstPanel } from './KRSeasonRstPanel';
import { KRTopPlayerPanel } from './KRTopPlayerPanel';

const bench = new FieldBench(
  {
    funcopenManager: FuncOpenManager,
    cardFormatManager: CardFormatManager,
    chatManager: ChatManager,
    videoManager: VideoManager,
    krManager: KingsRoadManager,
    krField: KRField,
  },
  [heroes, lineUps, battles, tiers, videos],
);

const panel = () => KRFindFoePanel.getMe();
/**
 * The eType of each request still waiting. An exchange empties the list, so the first test sees
 * [1] and later [2], not [1, 2].
 */
const operations = () => bench.sent.map(({ body }) => (body as { eType: number }).eType);

let player: Player;

// The moment decides how a match ends, and midnight closes the window.
beforeAll(() => clock.set('2024-03-06T12:00+08:00'));

// Line-up 10 gets the first six heroes at places 0 to 5, and the standing goes back to tier 1 with
// no points. Both are set before the ladder opens and exchanges its messages, so that the client
// starts from them.
beforeEach(async () => {
  clock.move(10);
  player = bench.play('rich').player;
  const ids = heroesOf(player).map(({ cardonlyid }) => cardonlyid);
  teams.of(player)[10]!.units = new Map(ids.slice(0, 6).map((id, place) => [place, id]));
  Object.assign(standingOf(player), { tier: 1, points: 0, buffer: 0 });
  await bench.open(SysRef.krManager);
  bench.exchange();
  await bench.open(panel());
});

test('a match begins by itself, and its result leads back to the ladder', async () => {
  const { btnFindTarget, labCD4Fight } = panel().view;
  bench.tap(btnFindTarget);
  // The second tap must send nothing: one operation 1 is expected after two taps.
  bench.tap(btnFindTarget);
  expect([operations(), btnFindTarget.label]).toEqual([[1], '匹配中...']);
  bench.exchange();
  expect([btnFindTarget.label, labCD4Fight.text]).toEqual(['立刻挑战', '40秒后进入战斗']);
  // The countdown has to outlive its panel. It starts at 40 seconds, so after 40.5 seconds
  // operation 2 must have gone out though nobody pressed the button.
  panel().closeMe();
  bench.run(40_500);
  expect(operations()).toEqual([2]);
  bench.exchange();
  const { krField } = SysRef;
  // The same comes again.
  bench.hearServer();
  await bench.until(() => krField.isOpen && krField.resReady);
  // While the field is open the search panel refuses to open.
  expect(panel().openMe()).toBe(false);
  bench.playOut(krField, 250);
  const result = KRChlgRetPanel.getMe();
  await bench.until(() => result.isOpen);
  // Not every match is won.
  expect(result.view.labTotalPoints.text).toBe(`精英积分：${standingOf(player).points}`);
  // The settlement has come with the fight.
  expect(bench.sent).toEqual([]);
  bench.run(300);
  bench.tap(result.view.btnBack2Sys);
  expect([result.isOpen, SysRef.krManager.isOpen]).toEqual([false, true]);
});

// Each of these codes must set the button back to its idle label. Codes 3 and 4 are left out
// because the search goes on with them, as the next test shows.
test.each([1, 2, 5, 8, 13, 14, 15])('result %i ends a search', (code) => {
  const { btnFindTarget } = panel().view;
  bench.tap(btnFindTarget);
  bench.notice('2.6', { maincmd: 31, subcmd: 72, code });
  expect(btnFindTarget.label).toBe('匹配对手');
});

test('a search goes on while the server looks, and ends with the connection', () => {
  const { btnFindTarget } = panel().view;
  bench.tap(btnFindTarget);
  for (const code of [3, 4]) bench.notice('2.6', { maincmd: 31, subcmd: 72, code });
  expect(btnFindTarget.label).toBe('匹配中...');
  bench.loseLine();
  expect(btnFindTarget.label).toBe('匹配对手');
});

// The id is negative, so foeOf asks the robot table, finds no row and gives its placeholder. The
// notice comes twice with 1.5 seconds after each, and the countdown must not begin anew with the
// second: 40 - 3 = 37 seconds are left.
test('an opponent whom the tables lack is a stranger, told once or twice', () => {
  const { labFoeName, labCD4Fight } = panel().view;
  for (let time = 0; time < 2; time++) {
    bench.notice('31.73', { dstRobotId: -99, dstDwId: 77 });
    bench.run(1500);
  }
  expect([labFoeName.text, labCD4Fight.text]).toEqual(['虚位以待', '37秒后进入战斗']);
  bench.loseLine();
});

test('without matches a press offers one, and searches only when none can be bought', () => {
  const { krManager } = SysRef;
  const { btnFindTarget } = panel().view;
  // nMatchVal rises along with nBuyVal, so that no match is left in either case: 15 with 10
  // bought, 5 with none. Emptying the list before the tap leaves just what the press itself sends.
  const press = (nBuyVal: number) => {
    bench.notice('31.72', { ...krManager.sumInfo!, nMatchVal: 5 + nBuyVal, nBuyVal });
    bench.sent.length = 0;
    bench.tap(btnFindTarget);
    return operations();
  };
  expect(press(10)).toEqual([1]);
  // The press before has started a search; it must end, or the next press would not meet an idle
  // button.
  bench.loseLine();
  // The stub stands in for the real box, so the test sees that the player was asked once without a
  // window staying open.
  const ask = vi.spyOn(MessageBox, 'showMsg').mockReturnValue({} as MessageBox);
  expect(press(0)).toEqual([]);
  expect(ask).toHaveBeenCalledOnce();
  ask.mockRestore();
});

test('whoever watches a kept fight comes back to it', async () => {
  const records = KRChlgRcdPanel.getMe();
  await bench.open(records);
  records.view.tabRcdType.selectedIndex = 1;
  bench.exchange();
  const times = records.view.listRcd.array!.map((row) => row!.dwTime);
  // The copy matters: sort works in place, and without it the list would be compared with itself
  // and always pass.
  expect(times).toEqual([...times].sort((a, b) => b - a));
  bench.loseLine();
  // splice empties the list while reading it, so these requests are not answered by the next
  // exchange. Bodies without an eType become an empty array, which flatMap drops.
  const asked = bench.sent
    .splice(0)
    .flatMap(({ body }) => (body as { eType?: number }).eType ?? []);
  expect(asked, 'after a lost line the tab asks for its own').toContain(KROperType.MASTER_CHLG_RCD);
  expect(asked).not.toContain(KROperType.MY_CHLG_RCD);
  bench.tap(records.view.listRcd.cellOf(0)!.controls.btnDetail);
  bench.exchange();
  const detail = KRChlgRcdDetailPanel.getMe();
  await bench.until(() => detail.isOpen);
  bench.run(300);
  const { btnFightRcd } = detail.view.listChlgRcd.cellOf(0)!.controls;
  bench.tap(btnFightRcd);
  bench.exchange();
  const { krField } = SysRef;
  await bench.until(() => krField.isOpen && krField.resReady);
  // Leaving a replay has to lead back to the detail panel it was started from, and must not bring
  // up the result panel of a real match.
  krField.checkFinishChlg();
  await bench.until(() => detail.isOpen);
  expect(KRChlgRetPanel.getMe().isOpen).toBe(false);
  detail.closeMe();
});

// Each notice names something without a row: card 999999, item 99, body 777. The panels must still
// open and fill their other parts. The name contains markup, which has to reach the labels
// unchanged.
test('heroes, items and figures that the tables lack leave the rest to be seen', async () => {
  await bench.open(KRChlgRcdPanel.getMe());
  const name = '<b>甲</b>';
  const fightobjs = [{ fightpos: 0, cardid: 999_999, cardlev: 3 }];
  bench.notice('31.79', { briefinginfo: { leftPlayer: { name, fightobjs }, winside: 1 } });
  const detail = KRChlgRcdDetailPanel.getMe();
  await bench.until(() => detail.isOpen);
  expect([detail.view.labLeftName.text, detail.view.labScore.text]).toEqual([`s1.${name}`, '0:1']);
  detail.closeMe();
  const prizes = [{ itemid: 99, itemcount: 3 }];
  // The points shown are the difference, 190 - 205 = -15, and the tier name is that of newId,
  // since the player has dropped from 3 to 2.
  bench.notice('31.74', { prizes, oldId: 3, newId: 2, oldVal: 205, newVal: 190 });
  const result = KRChlgRetPanel.getMe();
  await bench.until(() => result.isOpen);
  expect([result.view.labAddPoints.text, result.view.labNewLev.text]).toEqual(['-15', '武者']);
  result.closeMe();
  const best = KRTopPlayerPanel.getMe();
  await bench.open(best);
  // With one entry in the list, the first box shows that player and the second falls back to the
  // placeholder.
  bench.notice('31.80', { infos: [{ szName: name, nBodyId: 777, scoreVal: 5 }] });
  const { boxTop1, boxTop2 } = best.view;
  const names = [boxTop1, boxTop2].map(({ controls }) => controls.labName.text);
  expect(names).toEqual([name, '虚位以待']);
  best.closeMe();
});

test('a season without fights shows nothing, and a second share has to wait', async () => {
  const season = KRSeasonRstPanel.getMe();
  season.showRstOfTar();
  await bench.until(() => season.isOpen);
  const { view } = season;
  // An answer without info must read as 0% and not as a division by zero.
  bench.notice('31.77', {});
  expect([view.labLev, view.labWinRate].map(({ text }) => text)).toEqual(['无', '0%']);
  expect(view.labNoFoeTip.visible).toBe(true);
  // Figures are cut, not rounded: 3 wins of 7 are 42.86%, shown as 42%, and 123456789 becomes 1.2
  // times a hundred million.
  bench.notice('31.77', { info: { PlayCount: 7, winCount: 3, maxDamage: 123_456_789 } });
  expect([view.labTopDmg, view.labWinRate].map(({ text }) => text)).toEqual(['1.2亿', '42%']);
  bench.run(300);
  bench.sent.length = 0;
  // Both buttons are tapped in two rounds, yet a single request may go out.
  for (let share = 0; share < 2; share++) {
    bench.tap(view.btnShare);
    bench.tap(view.btnShare2);
  }
  expect(bench.sent).toMatchObject([{ body: { eType: 12, parm: 7 } }]);
  // With another player's id the season is not the own one, so it cannot be shared.
  season.showRstOfTar(9001);
  expect(view.btnShare.visible).toBe(false);
  season.closeMe();
});
