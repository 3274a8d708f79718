import { numbered } from '#engine';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { panshengjihua1UI } from '#src/gamePlay/ui/activity/panshengjihua1UI';
import { SysRef } from '../../../SysRef';
import { itemsOf } from '../../item/itemsOf';
import { RDBinder } from '../../Others/RDBinder';
import { RDType } from '../../Others/RDType';
import type { Step } from '../../Others/runtime/StepBox';
import { StepBar } from '../../Others/StepBar';
import { ActivityCmd } from '../cmd/ActivityCmd';
import { ActivityImpl, type ActivityState } from '../shared/ActivityImpl';
import { canTake, entryOf, takeEntry, takenEntriesLast } from '../shared/entries';
import type { ActivitySubInfo } from '../tpl/ActivitySubTpl';
import { RiseCmd } from './RiseCmd';
import type { RiseManager } from './RiseManager';
import type { PlanDay } from './RiseTabBox';
import type { PlanTask } from './RiseTaskBox';

/** What `13.41` tells under this number are the points of the plan. */
const ofPoints = 0;

/** The last group is for sale. */
const offers = 3;

/** The climbing plan: its days, the goals of the selected one, and the boxes that points open. */
export class RisePanel extends ActivityImpl<panshengjihua1UI> {
  /** The event with the boxes; the days have kinds of their own. */
  readonly SUB_TYPE = 5;

  /** What the player has done, by the kinds of conditions. */
  private readonly _data = new Map<number, number>();

  /** The goals of the day by their groups. */
  private _task: PlanTask[][] = [];

  /** The last state of the boxes. */
  private _rwdData: ActivityState | null = null;
  private _selectIndex = -1;

  /** The next state shows the first group, unless the player chooses one before it comes. */
  private _refresh = false;

  private readonly _tip = [
    RDType.RISE_TAB_1,
    RDType.RISE_TAB_2,
    RDType.RISE_TAB_3,
    RDType.RISE_TAB_4,
  ];

  private bar!: StepBar;

  constructor() {
    super(panshengjihua1UI, '', false);
  }

  get MAIN_TYPE(): number {
    return this.Master.MainId;
  }

  get Master(): RiseManager {
    return SysRef.riseManager;
  }

  override initManager(): void {
    super.initManager();
    this.hear(RiseCmd.MSG_RISE, this.takeProgress);
  }

  override initPanel(): void {
    super.initPanel();
    const { view } = this;
    this.bar = new StepBar(view);
    view.listDay.selectHandler = (index) => this.selectChange(index);
    view.tabType.on('change', this, this.showGroup);
    numbered(view, 'imgTipTab').forEach((dot, group) => {
      RDBinder.bindRD(dot, this._tip[group]!);
    });
  }

  /** Runs again whenever the server tells of its events. */
  override afterOpen(): void {
    this.sendRpcNotice(RiseCmd.MSG_RISE);
    this.ask(this.SUB_TYPE);
    const days = this.days;
    const { listDay } = this.view;
    listDay.array = days;
    const stays = days[listDay.selectedIndex]?.open;
    this.choose(stays ? listDay.selectedIndex : days.findLastIndex(({ open }) => open));
  }

  override afterClose(): void {
    this.bar.hideItems();
    this.view.listDay.array = [];
    this.view.listDay.selectedIndex = -1;
    this._selectIndex = -1;
  }

  private ask(subType: number): number {
    const { MAIN_TYPE: mainid } = this;
    const subid = this.Master.getSubID(mainid, subType);
    this.sendRpcNotice(ActivityCmd.REQ_UPDATE_SUB_ACT, { mainid, subid });
    return subid;
  }

  // ---- days ----

  private get days(): PlanDay[] {
    const { Master, MAIN_TYPE: type } = this;
    const rows = TplTable.getTbl(TplType.ACT_MAIN).getTplUnits({ type });
    return rows
      .filter(({ subType }) => subType !== this.SUB_TYPE)
      .map((tpl) => ({
        tpl,
        open: Master.getSubID(type, tpl.subType) > 0,
        tip: Master.getSubTip(type, tpl.subType) > 0,
      }));
  }

  private choose(index: number): void {
    const { listDay } = this.view;
    if (listDay.selectedIndex === index) this.showDay(index);
    else listDay.selectedIndex = index;
    if (index >= 0) listDay.scrollTo(index);
  }

  private selectChange(index: number): void {
    const { listDay } = this.view;
    const day = listDay.array?.[index];
    if (!day || index === this._selectIndex) return;
    if (day.open) {
      this.showDay(index);
      return;
    }
    SendMsgTools.message('活动未开启');
    listDay.selectedIndex = this._selectIndex;
  }

  private showDay(index: number): void {
    const day = this.view.listDay.array?.[index];
    if (!day) return;
    this._refresh = index !== this._selectIndex;
    this._selectIndex = index;
    this._subid = this.ask(day.tpl.subType);
  }

  // ---- what the server tells ----

  private takeProgress({ infos }: netData.stClimbingPlanInfomation): void {
    for (const { conditiontype, data } of infos) this._data.set(conditiontype, data);
    if (!this.isOpen) return;
    this.renderRwd();
    // After another day was chosen, its state is still to come.
    if (this._info?.subid === this._subid) this.takeInfo(this._info);
  }

  protected override updateInfo(body: ActivityState): void {
    const { thecode, mainid, subid } = body;
    const isTrack = TplTable.getTbl(TplType.ACT_MAIN).findTplInfo(subid)?.subType === this.SUB_TYPE;
    if (!isTrack) super.updateInfo(body);
    else if (thecode === 0 && mainid === this.MAIN_TYPE) {
      this._rwdData = body;
      this.renderRwd();
    }
  }

  // ---- the boxes ----

  private get points(): number {
    return this._data.get(ofPoints) ?? 0;
  }

  private renderRwd(): void {
    if (!this._rwdData) return;
    const steps = this.stepsOf(this._rwdData);
    this.view.labProRwd.text = this.points;
    this.bar.show(this.points, steps);
    const waits = steps.some(({ state }) => state === 'ready');
    this.Master.updateSubActTip(this.MAIN_TYPE, this.SUB_TYPE, waits);
  }

  private stepsOf(info: ActivityState): Step[] {
    const rows = TplTable.getTbl(TplType.ACT_SUB).getTplUnits({ mainID: info.subid });
    return rows.map((tpl) => {
      const { canGet, hasGet } = entryOf(tpl, info);
      const ready = canGet || this.points >= tpl.param1;
      return {
        points: tpl.param1,
        rewards: itemsOf(tpl.rwd0),
        state: hasGet ? 'taken' : ready ? 'ready' : 'open',
        take: () => takeEntry(tpl),
      };
    });
  }

  // ---- the goals of the day ----

  protected override get entries(): PlanTask[] {
    return super.entries.map((entry) => {
      const { tpl, canGet } = entry;
      const special = groupOf(tpl) === offers;
      const detail = this._info!.infos.find(({ subid }) => subid === tpl.subID);
      return {
        ...entry,
        special,
        canGet: canGet || (special && !tpl.param1),
        buy: detail?.nAwardedTime ?? 0,
        pro: this._data.get(tpl.param2) ?? 0,
      };
    });
  }

  protected override renderPanel(): void {
    const { tabType } = this.view;
    this.showTimeLeft();
    this._task = [];
    for (const task of this.entries) {
      const group = groupOf(task.tpl);
      const button = tabType.items[group];
      if (!this._task[group] && button) button.label = task.tpl.typeImage;
      this._task[group] = [...(this._task[group] ?? []), task];
    }
    if (this._refresh) {
      tabType.selectedIndex = 0;
      this.showGroup();
    } else this.renderTasks();
  }

  private showGroup(): void {
    this._refresh = false;
    this.renderTasks();
    this.view.listTask.scrollTo(0);
  }

  private renderTasks(): void {
    const { tabType, listTask } = this.view;
    listTask.array = takenEntriesLast(listTask, this._task[tabType.selectedIndex] ?? []);
  }

  protected override tellWindow(): void {
    const { listDay } = this.view;
    const waiting = this._tip.map((_, group) => this._task[group]?.some(canTake) ?? false);
    waiting.forEach((waits, group) => {
      RDBinder.sendTip(this, this._tip[group]!, waits);
    });
    const day = listDay.array?.[this._selectIndex];
    if (!day) return;
    day.tip = waiting.includes(true);
    this.Master.updateSubActTip(day.tpl.type, day.tpl.subType, day.tip);
    listDay.refresh();
  }
}

/** From 0 on. */
const groupOf = ({ tabBgRes }: ActivitySubInfo) => Number(tabBgRes) - 1;
