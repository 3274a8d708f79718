import type { Label, List, Picture, Sprite, View } from '#engine';
import { LoginNotice } from '#src/game/bry/login/notice/LoginNotice';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TimerCountMode } from '#src/game/bry/render/sysTools/utils/timer/TimerCountMode';
import { TimerServer } from '#src/game/bry/render/sysTools/utils/timer/TimerServer';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { LogicCmd } from '#src/gamePlay/proxys/logicImpl/logicNotice/LogicCmd';
import { SysRef } from '../../../SysRef';
import { ManagerBase } from '../../ManagerBase';
import { RDBinder } from '../../Others/RDBinder';
import type { RDId } from '../../Others/RDType';
import { ActivityCmd } from '../cmd/ActivityCmd';
import type { ActivityMainInfo } from '../tpl/ActivityMainTpl';
import type { ActTab, ActTabCell } from './ActTabCell';
import { windowFormat } from './entries';

const day = 86_400_000;

/** All events of one kind in one window. */
export interface SubActState {
  /** The first of them. */
  subid: number;
  isopen: boolean;
  hasdot: boolean;
}

/** What the view of a frame may have. */
export interface FrameControls {
  /** Holds the open page. */
  boxContent?: Sprite;
  /** Time left of its event. */
  labTime?: Label;
  /** The title picture of the event. */
  imgBg?: Picture;
}

/** A kind of event, by the main id of its window. */
interface Wanted {
  type: number;
  subType: number;
}

/** A page of the window. */
type Page = Pick<ManagerBase, 'openMe' | 'closeMe'>;

/**
 * Base of the windows of events. One stands for one or more main ids of the server. It shows a tab for
 * each kind of event that is open, and behind it the page that was registered for the kind; its
 * entrance on the home screen comes and goes with the events.
 */
export abstract class ActFrameManager<V extends View = View> extends ManagerBase<V> {
  /** What the server has told of the events of all windows: by main id and kind. */
  protected static readonly _actInfo = new Map<number, Map<number, SubActState>>();

  /** A row for each kind of event, in the order of the tabs. */
  protected readonly _tpls: ActivityMainInfo[] = [];

  private readonly _id2Open = new Map<number, Map<number, Page>>();
  private readonly _timer = new TimerServer(TimerCountMode.COUNT_DOWN, true, '[day]天[hh]小时');

  /** The page that is open now, and the event whose tab has opened it. */
  private openPage: Page | null = null;
  private shownTpl: ActivityMainInfo | null = null;

  /** The tab that somebody has asked for. */
  private _preOpen: Wanted | null = null;

  /** Main ids whose events were asked for and have not arrived. */
  private _cmderQueue: number[] = [];

  /** Which windows are open; none before the server has told it. */
  protected _actState: netData.stNoticeOAInitInfo | null = null;

  /** The main ids of the window. */
  abstract get MainID(): readonly number[];
  /** Its entrance, see `BtnID`. */
  abstract get ButtonID(): number;
  abstract get RdType(): RDId;

  /** The list of tabs; none in a window without, and before the view is there. */
  get ActList(): List<ActTabCell> | null {
    return null;
  }

  get UI(): (V & FrameControls) | null {
    return this.view;
  }

  /** Where pages stand. */
  get contentBox(): Sprite | undefined {
    return this.UI?.boxContent;
  }

  override initManager(): void {
    this._timer.timerListener = (rest: number, text) => this.loop(rest, text);
    this.hear(ActivityCmd.UPDATE_MAIN_ENTR, (body) => this.updateActState(body));
    this.hear(ActivityCmd.UPDATE_RD_TIP, (body) => this.refreshTip(body));
    this.hear(ActivityCmd.UPDATE_SUB_ACT_STATE, (body) => this.updateSubActState(body));
    this.hear(LogicCmd.DAY_PASSED, () => this.closeMe());
    // What was asked for before the connection was lost is never answered.
    this.hear(LogicCmd.INFO_GAME_SERVER_ENTERED, this.askAgain);
    this.onNotice(LoginNotice.BASE_LOADING_OK, () => this.initTpl());
  }

  // ---- for pages and other screens ----

  /** Puts a page behind the tab of its kind. */
  register(mainid: number, subType: number, page: Page): void {
    const pages = this._id2Open.get(mainid) ?? new Map<number, Page>();
    this._id2Open.set(mainid, pages.set(subType, page));
  }

  /** The event of a kind; -1 when the server has told of none. */
  getSubID(type: number, subType: number): number {
    return this.stateOf(type, subType)?.subid || -1;
  }

  /** The same for an event with a red dot only. */
  getSubTip(type: number, subType: number): number {
    const state = this.stateOf(type, subType);
    return state?.hasdot ? state.subid : -1;
  }

  /** Whether an event of the kind is open. */
  isRunning(type: number, subType: number): boolean {
    return this.stateOf(type, subType)?.isopen ?? false;
  }

  get hasEvents(): boolean {
    return this.ownWindows().length > 0;
  }

  /** Opens the window with the tab of that kind. */
  openByType(type: number, subType: number): void {
    this._preOpen = { type, subType };
    if (this.isOpen) this.renderTab();
    else this.openMe();
  }

  /** A page tells whether something waits in it. */
  updateSubActTip(type: number, subType: number, sign: boolean): void {
    const state = this.stateOf(type, subType);
    if (state) state.hasdot = sign;
    this.renderTab();
  }

  /** Milliseconds that are left of the event of the open page; 0 hides the count-down. */
  set Time(ms: number) {
    const { labTime } = this.UI ?? {};
    if (labTime) labTime.visible = ms > 0;
    this._timer.stopCount();
    this._timer.disMode = ms / day > 999 ? '[hh]小时[mm]分钟' : windowFormat(ms);
    if (ms > 0) this._timer.startCount(ms);
  }

  /** Whether the window shows something that is no event; then no tab is chosen for the player. */
  protected get showsOther(): boolean {
    return false;
  }

  /** Whether the window closes when no event is open. */
  protected get closesEmpty(): boolean {
    return false;
  }

  // ---- opening and closing ----

  override afterOpen(): void {
    const list = this.ActList;
    if (list) list.selectHandler = (index) => this.onTabSelect(index);
    this.query();
  }

  /** Something may have begun or ended. */
  askAgain(): void {
    if (this.isOpen) this.query();
  }

  /** Asks for all events of the window. */
  protected query(): void {
    this._cmderQueue = [...this.MainID];
    for (const mainid of this.MainID) {
      this.sendRpcNotice(ActivityCmd.REQ_UPDATE_ACT_STATE, { mainid });
    }
  }

  override afterClose(): void {
    this.closePage();
    if (this.ActList) this.ActList.selectedIndex = -1;
    this._preOpen = null;
  }

  private closePage(): void {
    this.openPage?.closeMe();
    this.openPage = null;
    this.shownTpl = null;
  }

  // ---- what the server tells ----

  protected updateActState(body: netData.stNoticeOAInitInfo): void {
    this._actState = body;
    this.checkTip();
  }

  /** Shows the entrance and its dot. */
  protected override checkTip(): void {
    if (!this._actState) return;
    const own = this.ownWindows();
    this.sendDot(own.some(({ reddot }) => reddot !== 0));
    SysRef.actEntranceManager.setBtnState(this.ButtonID, own.length > 0, this);
  }

  protected refreshTip({ dottype, values }: netData.stSendOAState): void {
    if (!this._actState || dottype !== 1) return;
    for (const info of this.ownWindows()) if (values.includes(info.mainid)) info.reddot = 1;
    this.sendDot(this.MainID.some((mainid) => values.includes(mainid)));
  }

  protected sendDot(dot: boolean): void {
    RDBinder.sendTip(this, this.RdType, dot);
  }

  protected updateSubActState({ mainid, infos }: netData.stLeftRedDot): void {
    if (!this.MainID.includes(mainid)) return;
    const asked = this._cmderQueue.indexOf(mainid);
    if (asked >= 0) this._cmderQueue.splice(asked, 1);
    ActFrameManager._actInfo.set(mainid, mergeByKind(infos));
    this.onSubActChange();
    if (this._cmderQueue.length === 0) this.restartTabs();
  }

  /** Runs after the events of a main id have changed. */
  protected onSubActChange(): void {}

  protected stateOf(type: number, subType: number): SubActState | undefined {
    return ActFrameManager._actInfo.get(type)?.get(subType);
  }

  private ownWindows(): netData.MainIconStatus[] {
    return this._actState?.infos.filter(({ mainid }) => this.MainID.includes(mainid)) ?? [];
  }

  // ---- tabs ----

  /** Each kind of event has the first of its rows. */
  protected initTpl(): void {
    for (const type of this.MainID) {
      const kinds = new Set<number>();
      const rows = TplTable.getTbl(TplType.ACT_MAIN).getTplUnits({ type });
      for (const row of rows.sort((a, b) => a.rankID - b.rankID)) {
        if (!kinds.has(row.subType)) this._tpls.push(row);
        kinds.add(row.subType);
      }
    }
  }

  /** A page whose tab stays is left open, with all that the player has open over it, and asks anew. */
  private restartTabs(): void {
    const before = this.openPage;
    this.renderTab();
    if (this.isOpen && this.openPage === before) before?.openMe();
  }

  /** Shows the tabs and the dot of the window. */
  protected renderTab(): void {
    const windows = this.ownWindows();
    for (const info of windows) info.reddot = 0;
    const tabs: ActTab[] = [];
    let signal = false;
    for (const row of this._tpls) {
      const state = this.stateOf(row.type, row.subType);
      const low = row.openLev > 0 && MyLogicData.getLevel() < row.openLev;
      const tpl = state?.isopen && !low ? this.tabRowOf(row) : null;
      if (!tpl) continue;
      const dot = state!.hasdot;
      tabs.push({ tpl, dot });
      signal ||= dot;
      for (const info of windows) if (signal && info.mainid === row.type) info.reddot = 1;
    }
    this.sendDot(signal);
    if (this.ActList && this.isOpen) this.showTabs(this.ActList, tabs);
  }

  /** An event can stand in for another one, with its tab and its page, while that is closed. */
  protected tabRowOf(row: ActivityMainInfo): ActivityMainInfo | null {
    if (!row.hook) return row;
    const hooked = TplTable.getTbl(TplType.ACT_MAIN).findTplInfo(row.hook);
    return hooked && !this.isRunning(hooked.type, hooked.subType) ? hooked : null;
  }

  private showTabs(list: List<ActTabCell>, tabs: ActTab[]): void {
    const chosen = this.shownTpl;
    list.array = tabs;
    const wanted = this._preOpen;
    this._preOpen = null;
    // Before all answers have come, there may be more.
    if (this.closesEmpty && tabs.length === 0 && this._cmderQueue.length === 0) {
      SendMsgTools.message(chosen ? '活动已结束' : '活动未开启');
      this.closeMe();
      return;
    }
    if (wanted) {
      this.openWanted(list, tabs, wanted);
      return;
    }
    const index = tabs.findIndex(({ tpl }) => tpl === chosen);
    if (chosen && index < 0) {
      SendMsgTools.message('活动已结束');
      list.selectedIndex = -1;
      // The list may have forgotten it before.
      this.onTabSelect(-1);
    }
    if (this.showsOther) list.selectedIndex = -1;
    else if (tabs.length > 0) this.selectTab(list, Math.max(index, 0));
  }

  /** An event that belongs to another one opens over the page of that. */
  private openWanted(list: List<ActTabCell>, tabs: ActTab[], wanted: Wanted): void {
    const { type, subType } = wanted;
    const row = this._tpls.find((one) => isSameKind(one, wanted));
    const hooked = row && TplTable.getTbl(TplType.ACT_MAIN).findTplInfo(row.hook);
    const own = tabs.findIndex(({ tpl }) => isSameKind(tpl, wanted));
    const owner = tabs.findIndex(({ tpl }) => hooked && isSameKind(tpl, hooked));
    if (own >= 0) this.selectTab(list, own);
    else if (owner >= 0 && this.isRunning(type, subType)) {
      this.selectTab(list, owner);
      this._id2Open.get(type)?.get(subType)?.openMe();
    } else SendMsgTools.message('活动未开启');
  }

  private selectTab(list: List<ActTabCell>, index: number): void {
    if (list.selectedIndex !== index && !isInSight(list, index)) list.scrollTo(index);
    list.selectedIndex = index;
    // Another event may have taken the place of the one that was selected.
    this.onTabSelect(index);
  }

  protected onTabSelect(index: number): void {
    const tpl = this.ActList?.array?.[index]?.tpl ?? null;
    // Its tab has only moved.
    if (tpl && tpl === this.shownTpl) return;
    this.closePage();
    if (!tpl) return;
    this.shownTpl = tpl;
    // The page tells its own.
    this.Time = 0;
    const { type, subType, picRes } = tpl;
    const { imgBg } = this.UI ?? {};
    if (imgBg) imgBg.skin = picRes;
    this.openPage = this._id2Open.get(type)?.get(subType) ?? null;
    this.openPage?.openMe();
  }

  // ---- the count-down ----

  protected loop(rest: number, text: string): void {
    const { labTime } = this.UI ?? {};
    if (labTime) labTime.text = rest > 0 ? text : '';
    this._timer.disMode = windowFormat(rest);
    if (rest > 0) return;
    this._timer.stopCount();
    this.askAgain();
  }
}

const isSameKind = (one: Wanted, other: Wanted) =>
  one.type === other.type && one.subType === other.subType;

/** Whether a tab is seen as a whole. */
function isInSight(list: List<ActTabCell>, index: number): boolean {
  const cell = list.cellOf(index);
  if (!cell) return false;
  const { x } = cell.toNode(list, 0, 0);
  return x >= 0 && x + cell.width <= list.width;
}

/** Several events of one kind are one. What the tables do not know is left out. */
function mergeByKind(infos: readonly netData.RedDotSubInfo[]): Map<number, SubActState> {
  const states = new Map<number, SubActState>();
  for (const { subid, isopen, hasdot } of infos) {
    const row = TplTable.getTbl(TplType.ACT_MAIN).findTplInfo(subid);
    if (!row) continue;
    const state = states.get(row.subType) ?? { subid, isopen: false, hasdot: false };
    state.isopen ||= isopen !== 0;
    state.hasdot ||= hasdot !== 0;
    states.set(row.subType, state);
  }
  return states;
}
