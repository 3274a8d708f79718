import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { page, type Sprite, stage } from '#engine';
import { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { SysRef } from '#src/gamePlay/proxys/renderImpl/sysImple/SysRef';
import type { taskUI } from '#src/gamePlay/ui/task/taskUI';
import { fillItems } from '#tests/fillItems';
import { fillTable } from '#tests/fillTable';
import { ScreenBench } from '#tests/ScreenBench';
import { FuncOpenManager } from '../funcOpen/FuncOpenManager';
import { ActEntranManager } from '../funEntrance/ActEntranManager';
import { FunEntranceManager } from '../funEntrance/FunEntranceManager';
import { ManagerBase } from '../ManagerBase';
import { GameAction } from '../Others/GameAction';
import { OthersManager } from '../Others/OthersManager';
import { SoundCtrl } from '../sound/SoundCtrl';
import { MainTaskManager } from './MainTaskManager';

const guides: number[] = [];
const over: number[] = [];

class Guide extends ManagerBase {
  pushGuide = (id: number) => id && guides.push(id);
  resumeGuide = this.pushGuide;
  removeGuide = (id: number) => id && over.push(id);
}

const bench = new ScreenBench({
  othersManager: OthersManager,
  funcopenManager: FuncOpenManager,
  soundCtrl: SoundCtrl,
  funEntranceManager: FunEntranceManager,
  actEntranceManager: ActEntranManager,
  guideManager: Guide,
  mainTaskManager: MainTaskManager,
});
const tracker = SysRef.mainTaskManager;
const doAction = vi.spyOn(GameAction, 'doAction').mockReturnValue(true);
let ui: taskUI;

const quest = (id: number, steps: number, rewards: string, start = 0, end = 0) => ({
  任务id: id,
  任务名称: `第${id}个任务`,
  任务完成条件: steps,
  额外参数2: 501,
  奖励物品: rewards,
  行为: id * 10,
  接取触发引导组: start,
  完成触发引导组: end,
});

fillItems({ 501: {}, 502: {}, 503: {} });
fillTable(
  TplType.TASK,
  quest(1, 5, '501_120000|502_1|503_1', 7, 8),
  quest(2, 5, '502_3'),
  quest(4, 1, '0'),
);

beforeAll(async () => {
  bench.logIn();
  vi.spyOn(SendMsgTools, 'message').mockImplementation(() => {});
  bench.notice('baseLoadingOk');
  await bench.until(() => SysRef.actEntranceManager.isOpen && SysRef.funEntranceManager.isOpen);
  bench.notice('2.47');
});

beforeEach(() => {
  guides.length = 0;
  over.length = 0;
  bench.sent.length = 0;
  doAction.mockClear();
});

/** A new quest ("9.1"), or new progress of the present one ("9.2"). */
function tell(code: string, taskid: number, insnum: number): void {
  bench.notice(code, { infos: taskid ? [{ tasktype: 1, taskid, insnum }] : [] });
  ui = tracker.view;
}

test.each<[number, string, string, number]>([
  [3, '3/5', '#fa5050', 0.6],
  [7, '5/5', '#fbefd2', 1],
])('progress %i of 5', (insnum, text, color, share) => {
  tell('9.1', 1, insnum);
  const { labDesc, labProTask, proTask, labCnt, imgTip } = ui;
  expect([labDesc.text, labCnt.text]).toEqual(['第1个任务', '12万']);
  expect([labProTask.text, labProTask.color, proTask.value]).toEqual([text, color, share]);
  expect(imgTip.visible).toBe(insnum >= 5);
  tracker.mouse_click();
  const claim = { code: '9.3', body: { tasktype: 1, taskid: 1 } };
  expect(bench.sent).toEqual(insnum >= 5 ? [claim] : []);
  expect(doAction.mock.calls).toEqual(insnum >= 5 ? [] : [[10, { holder: 501 }]]);
});

test('a quest is handed in once, and again when the server refuses or the connection was lost', () => {
  const tapTwice = () => {
    for (let tap = 0; tap < 2; tap++) tracker.mouse_click();
    return bench.sent.length;
  };
  bench.loseLine();
  tell('9.1', 1, 5);
  expect(tapTwice()).toBe(1);
  bench.notice('2.6', { maincmd: 9, subcmd: 4, code: 3, parm1: 1, parm2: 1 });
  expect(tapTwice()).toBe(2);
  bench.loseLine();
  tell('9.1', 1, 5);
  expect(tapTwice()).toBe(3);
});

test('each guide is asked for once, and taken back when the player is further', () => {
  tell('9.1', 1, 0);
  for (const insnum of [4, 5, 6]) tell('9.2', 1, insnum);
  // Told anew after a reconnection.
  tell('9.1', 1, 6);
  expect(guides).toEqual([7, 8]);
  expect(over.at(-1)).toBe(7);
  tell('9.1', 2, 0);
  tell('9.2', 2, 5);
  expect([guides, over.at(-1)]).toEqual([[7, 8], 8]);
  // Handed over again, and finished by then.
  tell('9.1', 1, 0);
  tell('9.1', 1, 5);
  expect(guides).toEqual([7, 8, 7, 8]);
});

test('without a first reward its place is empty; a quest without a row is told', () => {
  const alert = vi.spyOn(page, 'alert').mockImplementation(() => {});
  tell('9.1', 4, 0);
  expect([ui.labCnt.text, ui.imgIcon.numChildren]).toEqual(['', 0]);
  tell('9.1', 99, 0);
  tracker.mouse_click();
  expect(alert.mock.calls).toEqual([['任务id->99']]);
});

test('the line ends and may begin again', () => {
  tell('9.1', 0, 0);
  expect([tracker.taskOver, tracker.isOpen]).toEqual([true, false]);
  tell('9.1', 1, 0);
  expect([tracker.taskOver, tracker.isOpen]).toEqual([false, true]);
});

test('the rewards of the quest that was handed in fly into the bag', () => {
  const icons = () => stage.children.filter((child) => child instanceof IconApe) as Sprite[];
  tell('9.1', 4, 0);
  const start = ui.imgIcon.toStage(0, 0);
  SendMsgTools.msgByOper('9.4', 2, { nParam1: 1, nParam2: 1 });
  expect(icons()).toEqual([]);
  SendMsgTools.msgByOper('9.4', 0, { nParam1: 1, nParam2: 1 });
  expect(icons().map(({ x, y }) => ({ x, y }))).toEqual([start]);
  bench.run(260);
  expect(icons()).toHaveLength(3);
  const bag = SysRef.funEntranceManager.view.btnBag.toStage(0, 0);
  expect(icons()[0]!.y).toBeLessThan(start.y - (bag.y - start.y) * 0.5);
  bench.run(800);
  expect(icons()).toEqual([]);
});
