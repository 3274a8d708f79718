import { beforeEach, expect, test, vi } from 'vitest';
import { network, page } from '#engine';
import { showRecord } from '#sandbox/battle/showRecord';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { FieldBench } from '#tests/FieldBench';
import { doors } from '../../doors';
import { SysRef } from '../../SysRef';
import { FuncOpenManager } from '../funcOpen/FuncOpenManager';
import { MapActType } from '../Others/MapActType';
import { SoundCtrl } from '../sound/SoundCtrl';
import { VideoManager } from '../video/VideoManager';
import { ChlgFailPanel } from './result/ChlgFailPanel';
import { CombatFieldBase } from './shared/CombatFieldBase';
import { StageFieldManager } from './stage/StageFieldManager';

/** A battlefield as features have theirs. */
class TowerField extends CombatFieldBase {
  override initManager(): void {
    const dispatcher = SysRef.combatChlgManager;
    dispatcher.registerChlgRetListener(MapActType.PRACTICE_TOWER, this, this.handleChlgRet);
    dispatcher.registerChlgField(MapActType.PRACTICE_TOWER, this);
    this.endOpenPanel = SysRef.videoManager;
  }
}

const bench = new FieldBench({
  videoManager: VideoManager,
  stageField: StageFieldManager,
  practiceTowerField: TowerField,
  soundCtrl: SoundCtrl,
  funcopenManager: FuncOpenManager,
});
const { stageField, combatChlgManager, funEntranceManager } = SysRef;
const tower = combatChlgManager.getFieldByType(MapActType.PRACTICE_TOWER)!;
const home = vi.spyOn(funEntranceManager, 'changeUI2HomeMode').mockImplementation(() => {});

/** What the server got: the settlement types of the instances. It answers without a result to show. */
const settled = () =>
  bench.sent.splice(0).map(({ body }) => {
    bench.notice('7.13', { thecode: 4 });
    return (body as { fighttype: number }).fighttype;
  });

beforeEach(() => {
  bench.enter();
  // Answers what the last test has left open.
  bench.loseLine();
  settled();
  home.mockClear();
});

test('a battle goes to the battlefield of its kind, which is then the present one', async () => {
  await bench.fight(tower, showRecord(4001));
  expect([combatChlgManager.curField === tower, stageField.isOpen]).toEqual([true, false]);
  tower.checkFinishChlg();
  expect(settled()).toEqual([14]);
});

test('a battle without rounds is told and not played', () => {
  const alert = vi.spyOn(page, 'alert').mockImplementation(() => {});
  bench.notice('7.11', { ...showRecord(), rounds: [] });
  expect(alert).toHaveBeenCalledWith('战斗处理出错，回合数为0');
  expect([stageField.chlgInfo, settled()]).toEqual([null, []]);
});

test.each([
  ['without rounds', { ...showRecord(), rounds: [] }],
  ['in an unknown place', { ...showRecord(), insid: 999 }],
  ['of a kind that has no battlefield', showRecord(24001)],
])('a battle %s is told, and takes the player off the field', async (_name, record) => {
  await bench.fight(tower, showRecord(4001));
  tower.checkFinishChlg();
  const tell = vi.fn();
  const alert = vi.spyOn(page, 'alert').mockImplementation(tell);
  const message = vi.spyOn(SendMsgTools, 'message').mockImplementation(tell);
  bench.notice('7.11', { ...record });
  expect([tell.mock.calls.length, home.mock.calls.length]).toEqual([1, 1]);
  alert.mockRestore();
  message.mockRestore();
});

test('a second battle settles the first one before it begins', async () => {
  await bench.fight(stageField, showRecord(1001));
  bench.run(5000);
  await bench.fight(stageField, showRecord(1002));
  expect([settled(), stageField.insTpl?.id, stageField.curRound]).toEqual([[2], 1002, 0]);
  stageField.checkFinishChlg();
  expect(settled()).toEqual([2]);
});

test('a battle that is skipped while it loads places nobody', async () => {
  const place = vi.spyOn(stageField.troops, 'place');
  bench.notice('7.11', { ...showRecord(), attackername: '铁匠老周' });
  await bench.until(() => stageField.combating);
  expect(stageField.resReady).toBe(false);
  stageField.checkFinishChlg();
  expect([settled(), stageField.resReady, place.mock.calls]).toEqual([[2], true, []]);
  expect(stageField.view.labMyName.text).toBe('铁匠老周');
  place.mockRestore();
});

test('a battlefield can settle without a show, or play where it is', async () => {
  tower.finishAtStart = true;
  bench.notice('7.11', { ...showRecord(4001) });
  expect([settled(), tower.chlgInfo, tower.combating]).toEqual([[14], null, false]);
  tower.finishAtStart = false;
  tower.open2Combat = false;
  const open = vi.spyOn(funEntranceManager, 'changeUI2CombatMode');
  bench.notice('7.11', { ...showRecord(4001) });
  expect([tower.combating, open.mock.calls.length]).toEqual([true, 0]);
  tower.checkFinishChlg();
  // Nobody watches a battle that is not shown.
  tower.closeMe();
  combatChlgManager.handleChlgCombat(showRecord(4001), true);
  expect([tower.isOpen, open.mock.calls.length]).toEqual([true, 1]);
  tower.checkFinishChlg();
});

test.each([
  ['a replay', true, 0],
  ['a recorded battle', false, 3],
])('%s asks for no settlement and leads home', async (_name, isReplay, video) => {
  const record = showRecord(1001);
  combatChlgManager.handleChlgCombat(record, isReplay, video);
  await bench.until(() => stageField.isOpen && stageField.resReady);
  stageField.checkFinishChlg();
  expect([settled(), home.mock.calls.length]).toEqual([[], 1]);
  // Seen again, the units wear the same.
  combatChlgManager.handleChlgCombat(stageField.lastChlgInfo!, true);
  expect(stageField.chlgInfo!.carobjs.map(({ feature }) => feature[0])).toContain('60101');
  stageField.checkFinishChlg();
});

test('a settlement opens its result; a late one leaves the next battle alone', async () => {
  const opened: unknown[] = [];
  doors.showStageVictory = (experience, spoils, id) =>
    opened.push([experience?.addexp, spoils, id]);
  doors.showDefeat = (kind, id) => opened.push([kind, id]);
  const expdetail = { addexp: 5 };
  bench.notice('7.13', { thecode: 1, insid: 1001, win: true });
  bench.notice('7.13', {
    insid: 1001,
    win: true,
    expdetail,
    items: [{ itemid: 999, itemcount: 1 }],
  });
  bench.notice('7.13', { insid: 4001, win: false });
  expect(opened).toEqual([
    [5, [], 1001],
    [4, 4001],
  ]);
  await bench.fight(stageField, showRecord());
  stageField.checkCloseFieldRelative();
  expect([stageField.combating, home.mock.calls.length]).toEqual([true, 0]);
  stageField.checkFinishChlg();
  stageField.checkCloseFieldRelative();
  expect(home).toHaveBeenCalledTimes(1);
});

test('a result that comes in the moment when another battle begins is shown after that', async () => {
  const panel = ChlgFailPanel.getMe();
  tower.open2Combat = true;
  panel.showPanel(MapActType.CHAPTER, 1001);
  await bench.until(() => panel.isOpen);
  await bench.fight(tower, showRecord(4001));
  expect(panel.isOpen).toBe(false);
  tower.checkFinishChlg();
  settled();
  tower.closeMe();
  bench.run(1000);
  expect(panel.isOpen).toBe(true);
  panel.closeMe();
});

test('a result goes when the next battle begins, and none opens over it', async () => {
  const panel = ChlgFailPanel.getMe();
  const show = () => panel.showPanel(MapActType.PRACTICE_TOWER, 4001);
  tower.open2Combat = true;
  show();
  // Its picture is still on the way.
  bench.notice('7.11', { ...showRecord(4001) });
  await bench.until(() => panel.view && tower.resReady);
  show();
  expect([panel.isOpen, tower.combating]).toEqual([false, true]);
  tower.checkFinishChlg();
  show();
  expect(panel.isOpen).toBe(true);
  tower.open2Combat = false;
  bench.notice('7.11', { ...showRecord(4001) });
  expect([panel.isOpen, tower.isOpen, home.mock.calls]).toEqual([false, true, []]);
  tower.checkFinishChlg();
  // A battle that begins unseen leaves it to the player.
  tower.closeMe();
  show();
  bench.notice('7.11', { ...showRecord(4001) });
  expect([panel.isOpen, tower.combating]).toEqual([true, true]);
  tower.checkFinishChlg();
  panel.closeMe();
});

test('a known result is not lost when the next battle needs the field', async () => {
  const panel = ChlgFailPanel.getMe();
  const opened = vi.spyOn(panel, 'afterOpen');
  tower.open2Combat = true;
  const fight = async () => {
    const showEnd = () => panel.showPanel(MapActType.PRACTICE_TOWER, 4001);
    combatChlgManager.playSettled(showRecord(4001), showEnd);
    await bench.until(() => tower.isOpen && tower.resReady);
  };
  await fight();
  await fight();
  expect(opened).not.toHaveBeenCalled();
  tower.checkFinishChlg();
  expect([opened.mock.calls.length, settled()]).toEqual([1, []]);
  panel.closeMe();
  tower.closeMe();
  bench.run(1000);
  expect(opened).toHaveBeenCalledTimes(2);
  panel.closeMe();
});

test('only a settlement that was lost, alone or with the connection, is asked for again', async () => {
  await bench.fight(stageField, showRecord());
  stageField.checkFinishChlg();
  expect(settled()).toEqual([2]);
  await bench.fight(stageField, showRecord());
  stageField.checkFinishChlg();
  bench.loseLine();
  bench.run(5000);
  expect(settled()).toEqual([2, 2, 2]);
  bench.run(5000);
  expect(settled()).toEqual([]);
});

test.each([
  ['a failed settlement', '7.13', { thecode: 1 }],
  ['a refused request', '2.6', { maincmd: 7, subcmd: 12, code: 255 }],
])('%s does not leave the player on an empty field', async (_name, code, answer) => {
  const hunt = vi.spyOn(funEntranceManager, 'changeUI2CombatMode');
  await bench.fight(stageField, showRecord());
  stageField.checkFinishChlg();
  hunt.mockReset();
  bench.notice(code, answer);
  expect(hunt).toHaveBeenCalledOnce();
  hunt.mockRestore();
});

test('a line that breaks takes the player off a field on which nothing comes any more', async () => {
  tower.open2Combat = true;
  await bench.fight(tower, showRecord(4001));
  bench.loseLine();
  tower.checkFinishChlg();
  bench.notice('7.13', { thecode: 4, insid: 4001 });
  expect(home).not.toHaveBeenCalled();
  bench.loseLine();
  expect(home).toHaveBeenCalledOnce();
});

test('a question that went out twice over a lost line is told once', async () => {
  const tell = vi.spyOn(SendMsgTools, 'msgByOper');
  await bench.fight(stageField, showRecord());
  stageField.checkFinishChlg();
  for (let answers = 0; answers < 2; answers++) bench.notice('7.13', { thecode: 1 });
  expect(tell).toHaveBeenCalledTimes(1);
  tell.mockRestore();
});

test('a file that never comes does not keep a battle from beginning', async () => {
  const { fetch } = network;
  const record = showRecord();
  record.carobjs[0]!.feature[0] = 424_242;
  network.fetch = (url, ...rest) =>
    url.includes('424242') ? new Promise(() => {}) : fetch(url, ...rest);
  bench.notice('7.11', { ...record });
  await bench.until(() => stageField.isOpen);
  bench.run(10_000);
  expect(stageField.resReady).toBe(false);
  await bench.until(() => stageField.resReady);
  expect(stageField.combating).toBe(true);
  stageField.checkFinishChlg();
  network.fetch = fetch;
});
