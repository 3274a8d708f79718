import { create, type Point, page, timer, tweener } from '#engine';
import { LoginNotice } from '#src/game/bry/login/notice/LoginNotice';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { glowWhilePressed } from '#src/game/bry/render/sysTools/utils/glowWhilePressed';
import { type OperParam, SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { taskUI } from '#src/gamePlay/ui/task/taskUI';
import { SysRef } from '../../SysRef';
import { AttrType } from '../attr/AttrType';
import { IconGrid } from '../grid/IconGrid';
import { ItemIcons } from '../item/ItemIcons';
import { itemOf } from '../item/itemOf';
import { ManagerBase } from '../ManagerBase';
import { ActionID } from '../Others/ActionID';
import { GameAction } from '../Others/GameAction';
import { EventSoundRes } from '../sound/EventSoundRes';
import { type MainTaskInfo, MainTaskTpl } from './MainTaskTpl';
import { TaskCmd } from './TaskCmd';

/** They stand on the bar, which is green as far as the quest is done and else dark. */
const doneText = { color: textColor.onLacquer, strokeColor: textColor.outline };
const openText = { color: textColor.badLight, strokeColor: textColor.onLacquer };

const flightTime = 800;
const flightGap = 100;

/** The main quest: one after another, shown on the home screen. */
export class MainTaskManager extends ManagerBase<taskUI> {
  /** None after the last one. */
  CurrTask: netData.stSingleTaskInfo | null = null;

  private readonly tplData = new Map<number, MainTaskInfo>();
  private _taskOver = false;

  /** Whether nobody waits any more for the guide that ends the present quest. */
  private finishSeen = true;

  /** The guide that belongs to the present quest; 0 for none. */
  private guide = 0;

  /** Where rewards fly off, on the stage. */
  private flyStart: Point | null = null;

  constructor() {
    super(taskUI);
  }

  override initManager(): void {
    this.onNotice(LoginNotice.BASE_LOADING_OK, this.readTable);
    this.hear(TaskCmd.MSG_TASK_INFO, this.takeTask);
    this.hear(TaskCmd.MSG_INFO_CHANGE, this.takeProgress);
    this.registerTplParser(TplType.TASK, MainTaskTpl);
    SendMsgTools.addOperMsgHandler(TaskCmd.RET_CPL_TASK, (_code, result, param) => {
      if (result === 0) this.flyReward(param);
    });
  }

  /** Whether the player has done all main quests. */
  get taskOver(): boolean {
    return this._taskOver;
  }

  /** Whether the open quest leads to the fragments in the bag. */
  get asksForFragments(): boolean {
    const task = this.CurrTask;
    const row = task && this.tplData.get(task.taskid);
    return !!row && task.insnum < row.condition && row.gameactionID === ActionID.FRAGMENTS;
  }

  override initPanel(): void {
    const uiStage = SysRef.actEntranceManager.view.boxTask;
    this.place({ uiStage, fixUI: true });
    glowWhilePressed(this.view);
  }

  override afterOpen(): void {
    this.render();
  }

  /** Leads to where the quest is done, or hands it in. */
  override mouse_click(): void {
    const task = this.CurrTask;
    if (!task) return;
    const row = this.tplData.get(task.taskid);
    if (!row) page.alert(`任务id->${task.taskid}`);
    else if (task.insnum < row.condition) {
      GameAction.doAction(row.gameactionID, { holder: row.parm2 });
    } else {
      const { tasktype, taskid } = task;
      this.sendRpcNotice(TaskCmd.REQ_CPL_TASK, { tasktype, taskid });
    }
  }

  private readTable(): void {
    for (const row of TplTable.getTbl(TplType.TASK).getTplUnits()) this.tplData.set(row.id, row);
  }

  private takeTask({ infos }: netData.stTaskSync): void {
    const task = infos[0] ?? null;
    const guide = this.guideOf(task);
    // After a reconnection the quest comes again, perhaps in the middle of its guide.
    const known = this.CurrTask?.taskid === task?.taskid && guide === this.guideOf(this.CurrTask);
    const isFirst = !this.CurrTask;
    this.CurrTask = task;
    this._taskOver = task === null;
    if (!known) this.leadOn(guide, isFirst);
    this.finishSeen = true;
    if (!SysRef.actEntranceManager.view) return;
    if (task) this.openMe();
    else this.closeMe();
  }

  /** The guide for where the player is with the quest. */
  private guideOf(task: netData.stSingleTaskInfo | null): number {
    const row = task && this.tplData.get(task.taskid);
    if (!row) return 0;
    return task.insnum >= row.condition ? row.guildEnd : row.guildStart;
  }

  /** Where the last guide has led is behind the player, also when it has not had its turn yet. */
  private leadOn(guide: number, isResumed = false): void {
    const { guideManager } = SysRef;
    guideManager?.removeGuide(this.guide);
    this.guide = guide;
    if (isResumed) guideManager?.resumeGuide(guide);
    else guideManager?.pushGuide(guide);
  }

  private takeProgress({ infos }: netData.stQuestDoing): void {
    this.CurrTask = infos[0] ?? null;
    this.render();
  }

  private render(): void {
    const { view, CurrTask: task } = this;
    if (!view) return;
    this.flyStart = view.imgIcon.toStage(0, 0);
    if (!task) {
      this.closeMe();
      return;
    }
    const row = this.tplData.get(task.taskid);
    if (!row) return;
    const { condition, guildEnd, name, rwd } = row;
    const done = task.insnum >= condition;
    if (done && !this.finishSeen) this.leadOn(guildEnd);
    this.finishSeen = done;
    view.labDesc.text = name;
    view.labProTask.text = `${Math.min(task.insnum, condition)}/${condition}`;
    Object.assign(view.labProTask, done ? doneText : openText);
    view.proTask.value = task.insnum / condition;
    view.imgTip.visible = done;
    this.showReward(rewardsOf(rwd)[0]);
  }

  private showReward(reward?: { type: number; value: number }): void {
    const { imgIcon, labCnt } = this.view;
    ItemIcons.removeIcon(imgIcon);
    labCnt.text = reward ? StrTools.getCurrencyStr(reward.value) : '';
    if (!reward) return;
    const icon = IconGrid.getItemGrid(reward.type);
    icon.canOperate = false;
    ItemIcons.addIcon(imgIcon, icon);
  }

  // ---- the way of the reward into the bag ----

  private flyReward(param?: OperParam | null): void {
    const row = this.tplData.get(param?.nParam2 ?? 0);
    if (!row) return;
    SysRef.soundCtrl.playEffectSound(EventSoundRes.TASK_FINISH);
    rewardsOf(row.rwd).forEach(({ type }, index) => {
      timer.once(flightGap * index, this, this.flyIcon, [type], false);
    });
    if (!this.CurrTask) this.closeMe();
  }

  /** The icon rises first, then it drops onto the button of the bag. */
  private flyIcon(itemId: number): void {
    const bag = SysRef.funEntranceManager.view?.btnBag;
    const start = this.flyStart;
    const row = itemOf(itemId).baseInfo;
    if (!bag || !start || !row) return;
    const target = bag.toStage(0, bag.height / 2);
    const icon = create(IconApe, `${row.icon}.png`);
    BRYRender.myStage.addChild(icon).pos(start.x, start.y);
    const step = (done: number) => {
      icon.y = start.y + wayDown(done * flightTime) * (target.y - start.y);
    };
    tweener.to(icon, { x: target.x }, flightTime, { step, end: () => icon.destroy() });
  }
}

function rewardsOf(text: string): { type: number; value: number }[] {
  return AttrType.splitAsPair(text, '|', '_');
}

/** How much of the way down lies behind the icon after some milliseconds. */
function wayDown(time: number): number {
  const half = flightTime / 2;
  const rise = half - Math.abs(half - time);
  return time / flightTime - (1 + (rise / flightTime - 1) ** 5);
}
