import { LoginNotice } from '#src/game/bry/login/notice/LoginNotice';
import { BitTools } from '#src/game/bry/render/sysTools/utils/BitTools';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { countDown } from '#src/game/bry/render/sysTools/utils/timer/countDown';
import { TimerCountMode } from '#src/game/bry/render/sysTools/utils/timer/TimerCountMode';
import { TimerServer } from '#src/game/bry/render/sysTools/utils/timer/TimerServer';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { fuliOnline1UI } from '#src/gamePlay/ui/onLine/fuliOnline1UI';
import { SysRef } from '../../SysRef';
import { itemsOf } from '../item/itemsOf';
import { ManagerBase } from '../ManagerBase';
import { OnlineCmd } from './OnlineCmd';
import type { OnlineRwd } from './OnlineRwdBox';
import { type OnlineInfo, OnlineTpl } from './OnlineTpl';

const format = '[hh]:[mm]:[ss]';

/** Rewards for time in the game. The bar of the adventure tells of the next one. */
export class OnlineManager extends ManagerBase<fuliOnline1UI> {
  private _tplData: OnlineInfo[] = [];
  private _prizeData = 0;

  /** The second in which the time in the game would have been 0. */
  private begun = Number.POSITIVE_INFINITY;

  private readonly _timer = new TimerServer(TimerCountMode.COUNT_DOWN, true, format);

  constructor() {
    super(fuliOnline1UI, 'fuli.json');
  }

  override initManager(): void {
    this.registerTplParser(TplType.ONLINE, OnlineTpl);
    this.onNotice(LoginNotice.BASE_LOADING_OK, this.readRows);
    this.hear(OnlineCmd.MSG_ONLINE_INFO, this.updateInfo);
    this.hear(OnlineCmd.REQ_RET_ONLINE_RWD, ({ prizeindex }) => {
      SendMsgTools.msgByOper(OnlineCmd.REQ_RET_ONLINE_RWD, prizeindex);
    });
    this._timer.timerListener = (left: number, text) => this.tellNext(left, text);
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override afterOpen(): void {
    this.renderPanel();
  }

  private readRows(): void {
    this._tplData = TplTable.getTbl(TplType.ONLINE).getTplUnits();
  }

  private updateInfo({ onlinesec, prizegotdata }: netData.pbOnlineRewardInfo): void {
    this.begun = MyLogicData.data.serverNow - onlinesec;
    this._prizeData = Number(prizegotdata);
    this.setState();
    this.renderPanel();
  }

  private get onlineTime(): number {
    return MyLogicData.data.serverNow - this.begun;
  }

  private isTaken(row: OnlineInfo): boolean {
    return BitTools.getBit(this._prizeData, this._tplData.indexOf(row) + 1) === 1;
  }

  // ---- the bar of the adventure ----

  private get nextReward(): OnlineInfo | null {
    return this._tplData.find((row) => !this.isTaken(row)) ?? null;
  }

  private setState(): void {
    const left = ((this.nextReward?.time ?? 0) - this.onlineTime) * 1000;
    this._timer.stopCount();
    if (left > 0) this._timer.startCount(left, 0, 1000);
    else this.tellNext(0, '');
  }

  private tellNext(left: number, text: string): void {
    const row = this.nextReward;
    const due = left <= 0;
    if (due) this._timer.stopCount();
    SysRef.huntHeadManager.setState4Rwd(due ? '领取奖励' : text, row, due, !row);
  }

  // ---- the window ----

  private renderPanel(): void {
    if (!this.view) return;
    const { listRwd, boxTime, labTime } = this.view;
    const next = this._tplData.find(({ time }) => time > this.onlineTime);
    listRwd.array = this._tplData.map((row) => this.rewardOf(row));
    boxTime.visible = !!next;
    const left = next ? (next.time - this.onlineTime) * 1000 : 0;
    countDown(labTime, left, { format, ended: () => this.renderPanel() });
  }

  private rewardOf(tpl: OnlineInfo): OnlineRwd {
    const [item] = itemsOf(tpl.rwd);
    return { ...item!, tpl, canGet: this.onlineTime >= tpl.time, hasGet: this.isTaken(tpl) };
  }
}
