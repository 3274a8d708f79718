import { keepPlaces } from '#src/game/bry/render/sysTools/comp/keepPlaces';
import { gainedHeight } from '#src/game/bry/render/sysTools/comp/uiStage/spareHeight';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { UINotice } from '#src/game/bry/render/UINotice';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { dailyTaskUI } from '#src/gamePlay/ui/task/dailyTaskUI';
import { SysRef } from '../../SysRef';
import { FunID } from '../funcOpen/FunID';
import { ManagerBase } from '../ManagerBase';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { StepBar } from '../Others/StepBar';
import { AchLines } from './AchLines';
import { claimOf, stepOf } from './claims';
import { DailyTaskCmd } from './DailyTaskCmd';
import { DailyTaskTpl } from './DailyTaskTpl';
import { GoalPeriod } from './GoalPeriod';
import { byUse, placeKeyOf, type TaskEntry } from './TaskEntry';
import { TaskRwdTpl } from './TaskRwdTpl';
import { TaskType } from './TaskType';

const { DAILY_TASK, WEEK, ACHIEVEMENT } = TaskType;

/** Level from which there are achievements. */
const achLevel = 10;

const weekBit = 4;

const looks = {
  [DAILY_TASK]: { picture: 'img_daily.png', tip: '注: 日常任务将在每日0点刷新。' },
  [WEEK]: { picture: 'img_week.png', tip: '注: 周常任务将在每周一0点刷新。' },
} as const;

type Period = keyof typeof looks;

/** Top and height of the list, which takes the place of the bar where there is none. */
const belowBar = { top: 326, height: 594 };
const wholePage = { top: 136, height: 784 };

/** The window of goals: those of the day and the week, and achievements. */
export class DailyTaskManager extends ManagerBase<dailyTaskUI> {
  private _periods: Record<Period, GoalPeriod> | null = null;
  private _achievements: AchLines | null = null;
  private steps!: StepBar;
  private readonly achInfos = new Map<number, netData.D_A_stDBInfo>();

  /** The `TaskType` that the window lists; the tabs have the same order. */
  private shown: Period | typeof ACHIEVEMENT = DAILY_TASK;

  constructor() {
    super(dailyTaskUI);
  }

  override initManager(): void {
    this.registerTplParser(TplType.DAILY_TASK, DailyTaskTpl);
    this.registerTplParser(TplType.DAILY_TASK_RWD, TaskRwdTpl);
    this.hear(DailyTaskCmd.TASK_INFO, this.takeGoals);
    this.hear(DailyTaskCmd.ACH_INFO, this.takeAchievements);
    this.onCall(UINotice.MASTER_LEVEL_CHANGE, this.refresh);
  }

  /** Opens the window on the goals of the day (0), of the week (1) or on the achievements (2). */
  openByType(tab: number): void {
    if (tab !== ACHIEVEMENT - 1 || this.mayAchieve()) this.shown = (tab + 1) as typeof this.shown;
    this.openMe();
  }

  /** How far an achievement is; also those that other windows list. */
  getAchInfo(index: number): netData.D_A_stDBInfo {
    return this.achInfos.get(index) ?? { nIndex: index, nVal: 0, nLog: 0, tasktype: 0 };
  }

  // ---- what the server tells ----

  private get periods(): Record<Period, GoalPeriod> {
    this._periods ??= readPeriods();
    return this._periods;
  }

  private get achievements(): AchLines {
    const table = TplTable.getTbl(TplType.ACHIEVEMENT);
    this._achievements ??= new AchLines(table.getTplUnits({ panelType: 1 }));
    return this._achievements;
  }

  private takeGoals({ infos }: netData.stSyncDayTargetDataFull): void {
    const { [DAILY_TASK]: day, [WEEK]: week } = this.periods;
    day.clear();
    week.clear();
    for (const info of infos) (info.tasktype === 0 ? day : week).take(info);
    this.refresh();
  }

  private takeAchievements({ infos }: netData.stSyncAchievementData): void {
    for (const info of infos) this.achInfos.set(info.nIndex, info);
    this.achievements.take(infos);
    this.call(DailyTaskCmd.UPDATE_ACH_INFO);
    this.refresh();
  }

  private refresh(): void {
    if (this.isOpen) this.renderPanel();
    this.checkTip();
  }

  protected override checkTip(): void {
    if (!SysRef.funcopenManager.sysAvailable(FunID.DAILY_TASK)) return;
    const tips = {
      [RDType.DAILY_TASK_TAB_1]: this.periods[DAILY_TASK].hasReward,
      [RDType.DAILY_TASK_TAB_3]: this.periods[WEEK].hasReward,
      [RDType.DAILY_TASK_TAB_2]: MyLogicData.getLevel() >= achLevel && this.achievements.hasReward,
    };
    for (const [id, tip] of Object.entries(tips)) RDBinder.sendTip(this, Number(id), tip);
    RDBinder.sendTip(this, RDType.DAILY_TASK, Object.values(tips).includes(true));
  }

  // ---- the window ----

  override initPanel(): void {
    const { view } = this;
    this.place({ free: true });
    this.steps = new StepBar(view);
    view.tabTask.on('change', this, this.changeTab);
    view.listTask.scrollBar.on('change', this, this.showArrow);
    RDBinder.bindRD(view.imgTipTab1, RDType.DAILY_TASK_TAB_1);
    RDBinder.bindRD(view.imgTipWeek, RDType.DAILY_TASK_TAB_3);
    RDBinder.bindRD(view.imgTipTab2, RDType.DAILY_TASK_TAB_2);
  }

  override beforeOpen(): boolean {
    return SysRef.funcopenManager.panelCanOpen(FunID.DAILY_TASK);
  }

  override afterOpen(): void {
    this.view.tabTask.selectedIndex = this.shown - 1;
    this.showTab();
  }

  private changeTab(): void {
    const { tabTask } = this.view;
    const chosen = (tabTask.selectedIndex + 1) as typeof this.shown;
    if (chosen === this.shown) return;
    if (chosen === ACHIEVEMENT && !this.mayAchieve()) {
      tabTask.selectedIndex = this.shown - 1;
      return;
    }
    this.shown = chosen;
    this.showTab();
  }

  private showTab(): void {
    this.steps.hideItems();
    this.renderPanel();
    this.view.listTask.scrollTo(0);
  }

  private mayAchieve(): boolean {
    const may = MyLogicData.getLevel() >= achLevel;
    if (!may) SendMsgTools.message(`成就${achLevel}级开启`);
    return may;
  }

  private renderPanel(): void {
    const { boxPro, boxTasks, listTask, labTip } = this.view;
    const period = this.shown === ACHIEVEMENT ? null : this.periods[this.shown];
    const entries: readonly TaskEntry[] = period?.entries ?? this.achievements.shown;
    const { top, height } = period ? belowBar : wholePage;
    boxPro.visible = !!period;
    boxTasks.y = top;
    listTask.height = height + gainedHeight(listTask);
    listTask.marksMore = !!period;
    listTask.array = keepPlaces(listTask, entries.toSorted(byUse), placeKeyOf).map(claimOf);
    labTip.text = this.shown === ACHIEVEMENT ? '' : looks[this.shown].tip;
    if (period) this.renderPoints(period);
    this.showArrow();
  }

  private renderPoints({ points, boxes }: GoalPeriod): void {
    const { labProRwd, imgRes } = this.view;
    labProRwd.text = points;
    this.steps.show(points, boxes.map(stepOf));
    imgRes.skin = ResLoader.getFullResUrl('uiACBase', looks[this.shown as Period].picture);
  }

  private showArrow(): void {
    const { listTask, imgArrow } = this.view;
    const { value, max } = listTask.scrollBar;
    imgArrow.visible = this.shown === ACHIEVEMENT && value < max;
  }
}

function readPeriods(): Record<Period, GoalPeriod> {
  const goals = TplTable.getTbl(TplType.DAILY_TASK).getTplUnits();
  const boxes = TplTable.getTbl(TplType.DAILY_TASK_RWD).getTplUnits();
  const boxesOf = (type: number) => boxes.filter((row) => row.type === type);
  const ofDay = goals.filter(({ panelType }) => panelType === 0);
  const ofWeek = goals.filter(({ panelType }) => panelType !== 0);
  return {
    [DAILY_TASK]: new GoalPeriod(ofDay, boxesOf(0), 0),
    [WEEK]: new GoalPeriod(ofWeek, boxesOf(1), weekBit),
  };
}
