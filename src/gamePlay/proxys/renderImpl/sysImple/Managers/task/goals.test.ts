import { beforeEach, describe, expect, test, vi } from 'vitest';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { SysRef } from '#src/gamePlay/proxys/renderImpl/sysImple/SysRef';
import { fillItems } from '#tests/fillItems';
import { fillTable } from '#tests/fillTable';
import { ScreenBench } from '#tests/ScreenBench';
import { FuncOpenManager } from '../funcOpen/FuncOpenManager';
import { GameAction } from '../Others/GameAction';
import { OthersManager } from '../Others/OthersManager';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { DailyTaskManager } from './DailyTaskManager';

const bench = new ScreenBench({
  othersManager: OthersManager,
  funcopenManager: FuncOpenManager,
  dailyTaskManager: DailyTaskManager,
});
const window = SysRef.dailyTaskManager;
const doAction = vi.spyOn(GameAction, 'doAction').mockReturnValue(true);
const message = vi.spyOn(SendMsgTools, 'message').mockImplementation(() => {});

const goal = (Index: number, 目标类型: number, 任务类型 = 0) => ({
  Index,
  目标类型,
  完成次数: 5,
  目标名称: `目标${Index}`,
  奖励: '501_3',
  活跃度: 10,
  面板行为: Index * 10,
  任务类型,
});
const box = (Index: number, 活跃值: number, 任务类型 = 0) => ({
  Index,
  活跃值,
  奖励道具: '501_1',
  奖励展示: '501_1|502_2',
  任务类型,
});
const achievement = (索引: number, 顺序: number, 功能编号 = 0, 任务类型 = 1) => ({
  索引,
  显示类型: Math.floor(索引 / 10),
  顺序,
  目标类型: 1,
  完成次数: 顺序 * 5,
  目标名称: `成就${索引}`,
  奖励: '501_1',
  面板行为: 0,
  任务类型,
  功能编号,
});

fillItems({ 501: {}, 502: {} });
fillTable(
  TplType.DAILY_TASK,
  // The first two are one goal, such as for players of different levels.
  goal(0, 11),
  goal(1, 11),
  goal(2, 12),
  goal(3, 13),
  ...[11, 12, 13, 14, 15, 16].map((type) => goal(90 + type, type, 1)),
);
fillTable(
  TplType.DAILY_TASK_RWD,
  ...[30, 60, 90, 120].map((points, index) => box(index, points)),
  ...[50, 100].map((points, index) => box(index + 4, points, 1)),
);
fillTable(
  TplType.ACHIEVEMENT,
  achievement(11, 1),
  achievement(12, 2),
  achievement(13, 3),
  achievement(21, 1, 77),
  achievement(900, 1, 0, 2),
);
fillTable(TplType.FUN_OPEN, {
  '功能ID|FuncID': 77,
  '功能名称|Functionname': '远方',
  '开启等级|dwOpenLevel': 99,
  开服天数: 0,
  VIP开启等级: 0,
  世界等级: 0,
});

beforeEach(() => {
  bench.logIn({ level: 20 });
  bench.call('masterBaseAttriChange', { dwLevel: 20 });
  bench.call('vipLevChange');
  message.mockClear();
  doAction.mockClear();
});

const dots = () =>
  [
    RDType.DAILY_TASK_TAB_1,
    RDType.DAILY_TASK_TAB_3,
    RDType.DAILY_TASK_TAB_2,
    RDType.DAILY_TASK,
  ].map((id) => RDBinder.tipType(id));

const period = (tasktype: number, more: object) => ({
  point: 0,
  prize: 0,
  infos: [],
  log: [],
  tasktype,
  ...more,
});
const tellGoals = (day: object, week: object = {}) =>
  bench.notice('9.12', { infos: [period(0, day), period(1, week)] });
const tellAchievements = (...infos: [nIndex: number, nVal: number, nLog?: number][]) =>
  bench.notice('9.45', {
    infos: infos.map(([nIndex, nVal, nLog = 0]) => ({ nIndex, nVal, nLog })),
  });

async function openTab(tab: number): Promise<void> {
  window.closeMe();
  bench.run(300);
  window.openByType(tab);
  await bench.until(() => window.isOpen);
  bench.run(300);
}

const listed = () => window.view.listTask.array!.map((row) => Number(row!.text.slice(2)));
const rowOf = (place: number) => window.view.listTask.cellOf(place)!.controls;
const boxOf = (place: number) => window.view.listRwd.cellOf(place)!;

describe('goals', () => {
  test('what can be taken comes first, what was taken last', async () => {
    tellGoals({
      infos: [
        { nIndex: 12, nVal: 7 },
        { nIndex: 99, nVal: 1 },
      ],
      log: [0],
    });
    await openTab(0);
    expect([listed(), dots()]).toEqual([
      [2, 3, 1],
      [true, false, false, true],
    ]);
    const [ready, open, done] = [rowOf(0), rowOf(1), rowOf(2)];
    expect([ready.labProgress.text, ready.btnGet.label]).toEqual(['5/5', '领 取']);
    expect([open.btnGet.label, done.imgGet.visible, done.btnGet.visible]).toEqual([
      '前 往',
      true,
      false,
    ]);
    bench.tap(ready.btnGet);
    bench.tap(ready.btnGet);
    bench.tap(open.btnGet);
    expect(bench.sent).toEqual([{ code: '9.11', body: { theindex: 2 } }]);
    expect(doAction.mock.calls).toEqual([[30]]);
    tellGoals({ infos: [{ nIndex: 12, nVal: 7 }], log: [1, 2] });
    await openTab(0);
    expect([listed(), dots()]).toEqual([
      [3, 1, 2],
      [false, false, false, false],
    ]);
  });

  test('the list begins with the first ones whenever it opens', async () => {
    tellGoals({});
    await openTab(1);
    window.view.listTask.scrollTo(5);
    await openTab(1);
    expect(window.view.listTask.scrollBar.value).toBe(0);
  });

  test('a reward that was refused can be asked for again', async () => {
    tellGoals({ point: 30, infos: [{ nIndex: 12, nVal: 5 }] });
    await openTab(0);
    const { btnGet } = rowOf(0);
    const { btnRwd } = boxOf(0).controls;
    for (const button of [btnGet, btnRwd]) bench.tap(button);
    for (const subcmd of [11, 13]) bench.notice('2.6', { maincmd: 9, subcmd, code: 5 });
    for (const button of [btnGet, btnRwd]) bench.tap(button);
    expect(bench.sent.map(({ code }) => code)).toEqual(['9.11', '9.13', '9.11', '9.13']);
  });

  test('boxes open by points', async () => {
    tellGoals({ point: 60, prize: 0b1 }, { point: 60, prize: 0b10000 });
    await openTab(0);
    expect([window.view.proRwd.value, dots()]).toEqual([0.5, [true, false, false, true]]);
    for (const place of [0, 1, 1, 2]) bench.tap(boxOf(place).controls.btnRwd);
    expect(message.mock.calls).toEqual([['已领取过该奖励']]);
    expect(bench.sent).toEqual([{ code: '9.13', body: { tasktype: 0 } }]);
    const { imgPreview, listShowItem } = window.view;
    expect([imgPreview.visible, listShowItem.array]).toMatchObject([
      true,
      [{ dwBaseId: 501 }, { dwBaseId: 502, dwCount: 2 }],
    ]);
    bench.tapAt(window.view.imgRes);
    expect(imgPreview.visible).toBe(false);
    await openTab(1);
    bench.tap(boxOf(0).controls.btnRwd);
    expect(message).toHaveBeenCalledTimes(2);
  });
});

describe('achievements', () => {
  test.each([
    [
      'the first that is not taken',
      [
        [11, 5, 1],
        [12, 10],
        [13, 10],
      ],
      12,
      true,
    ],
    [
      'the last when all are taken',
      [
        [11, 5, 1],
        [12, 10, 1],
        [13, 15, 1],
      ],
      13,
      false,
    ],
    [
      'none that waits for the one before',
      [
        [11, 3],
        [12, 10],
        [13, 15],
      ],
      11,
      false,
    ],
  ] as const)('a line shows %s', async (_name, infos, shown, dot) => {
    tellAchievements(...infos.map(([...info]) => info as [number, number, number?]));
    await openTab(2);
    expect([listed(), RDBinder.tipType(RDType.DAILY_TASK_TAB_2)]).toEqual([[shown], dot]);
  });

  test('begin at level 10; before that the tab stays', async () => {
    bench.logIn({ level: 9 });
    await openTab(0);
    window.view.tabTask.selectedIndex = 2;
    expect([window.view.tabTask.selectedIndex, window.view.boxPro.visible]).toEqual([0, true]);
    expect(message.mock.calls).toEqual([['成就10级开启']]);
  });

  test('of other windows are kept too', () => {
    tellAchievements([900, 4]);
    expect([window.getAchInfo(900).nVal, window.getAchInfo(901)]).toMatchObject([
      4,
      { nIndex: 901, nVal: 0, nLog: 0 },
    ]);
  });
});
