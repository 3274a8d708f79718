import { type Label, List, type View } from '#engine';
import { LoginNotice } from '#src/game/bry/login/notice/LoginNotice';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { LogicCmd } from '#src/gamePlay/proxys/logicImpl/logicNotice/LogicCmd';
import { ManagerBase } from '../../ManagerBase';
import { ActivityCmd } from '../cmd/ActivityCmd';
import type { ActivityMainInfo } from '../tpl/ActivityMainTpl';
import type { ActivitySubInfo } from '../tpl/ActivitySubTpl';
import type { ActFrameManager } from './ActFrameManager';
import { canTake, countToEnd, type EventEntry, entryOf, timeLeft } from './entries';

/** The state of an event as the server tells it. */
export type ActivityState = netData.stQueryDetailOAInfo_RET;

/**
 * Base of the pages of events. A page stands behind a tab of its window and shows the events of one
 * kind: it asks for their state whenever it opens, and `renderPanel` draws what has come.
 */
export abstract class ActivityImpl<V extends View = View> extends ManagerBase<V> {
  /** The event that the page shows; -1 when the window knows none. */
  protected _subid = -1;

  /** The last state; none before the first one has come. */
  protected _info: ActivityState | null = null;
  protected _mainTpl: ActivityMainInfo | null = null;

  /** The rows of the event's entries, by their keys. */
  protected _subTpls: ActivitySubInfo[] = [];

  /** The main id of the window, and the kind of event. */
  abstract get MAIN_TYPE(): number;
  abstract get SUB_TYPE(): number;
  abstract get Master(): ActFrameManager;

  override initManager(): void {
    this.Master.register(this.MAIN_TYPE, this.SUB_TYPE, this);
    this.hear(ActivityCmd.UPDATE_SUB_ACT, (body) => {
      if (this.isOpen) this.updateInfo(body);
    });
    this.hear(ActivityCmd.RET_GET_SUB_ACT_RWD, (body) => {
      if (this.isOpen && body.mainid === this._subid) this.handleGetRwd(body);
    });
    this.hear(LogicCmd.DAY_PASSED, () => this.closeMe());
    this.onNotice(LoginNotice.BASE_LOADING_OK, () => this.initTpl());
  }

  /** Puts the page into its window. */
  override initPanel(): void {
    this.place({ uiStage: this.Master.contentBox, noTween: true });
  }

  /** What was told at the last visit may no longer be true. */
  override preOpen(): void {
    this._info = null;
    for (const control of this.view.children) if (control instanceof List) control.scrollTo(0);
  }

  /** Runs again when events have begun or ended elsewhere in the window. */
  override afterOpen(): void {
    this._subid = this.Master.getSubID(this.MAIN_TYPE, this.SUB_TYPE);
    const body = { mainid: this.MAIN_TYPE, subid: this._subid };
    this.sendRpcNotice(ActivityCmd.REQ_UPDATE_SUB_ACT, body);
  }

  /** Takes the state of the page's own event, and nothing else. */
  protected updateInfo(body: ActivityState): void {
    const { thecode, mainid, subid } = body;
    if (thecode !== 0 || mainid !== this.MAIN_TYPE || subid !== this._subid) return;
    this.takeInfo(body);
  }

  protected takeInfo(body: ActivityState): void {
    this._info = body;
    this._mainTpl = TplTable.getTbl(TplType.ACT_MAIN).findTplInfo(body.subid);
    this._subTpls = TplTable.getTbl(TplType.ACT_SUB).getTplUnits({ mainID: body.subid });
    this.renderPanel();
    this.tellWindow();
  }

  /** Has the window count down to the end of the event. */
  protected showTimeLeft(): void {
    if (this._info) this.Master.Time = timeLeft(this._info);
  }

  /** Counts down in a label of the page instead. */
  protected countToEnd(label: Label, left: number): void {
    this.Master.Time = 0;
    countToEnd(label, left, () => this.Master.askAgain());
  }

  /** For a popup that opens over another page: its event can end before that of the page. */
  protected leaveIfOver({ thecode, subid }: ActivityState): void {
    if (thecode === 0 || subid !== this._subid) return;
    SendMsgTools.message('活动已结束');
    this.closeMe();
  }

  /** What the bits of the state say of each entry. */
  protected get entries(): EventEntry[] {
    return this._info ? this._subTpls.map((tpl) => entryOf(tpl, this._info!)) : [];
  }

  // ---- hooks for pages ----

  /** Draws the page: there is a state now. */
  protected renderPanel(): void {}

  /** The answer to a claim; what it has changed comes as a state. */
  protected handleGetRwd(_body: netData.stClickOAItem): void {}

  /** The tables are there. */
  protected initTpl(): void {}

  /** Tells the window whether something waits in the page. */
  protected tellWindow(): void {
    this.sendDot(this.entries.some(canTake));
  }

  protected sendDot(dot: boolean): void {
    this.Master.updateSubActTip(this.MAIN_TYPE, this.SUB_TYPE, dot);
  }
}
