import { UIStage } from '#src/game/bry/render/sysTools/comp/uiStage/UIStage';
import { TimerCountMode } from '#src/game/bry/render/sysTools/utils/timer/TimerCountMode';
import { TimerServer } from '#src/game/bry/render/sysTools/utils/timer/TimerServer';
import { fubenshilian5UI } from '#src/gamePlay/ui/EndlessPractice/fubenshilian5UI';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';
import { EndlessCmd } from './EndlessCmd';

type Offer = netData.stEndlessfightBuffList;

const choiceTime = 20_000;

/**
 * The choice of a buff before a wave. Without an answer one is taken after a while, also while the
 * player is elsewhere.
 */
export class BuffPanel extends ManagerBase<fubenshilian5UI> {
  private offer: Offer | null = null;

  /** The offer is counted down on the main bar. */
  private noShowTip = false;

  /** The run is over: nothing is to be chosen any more. */
  private pass = false;
  private chosen = false;

  private readonly timer = new TimerServer(TimerCountMode.COUNT_DOWN, true, '[ss]秒');

  constructor() {
    super(fubenshilian5UI);
  }

  override initManager(): void {
    this.timer.timerListener = (left: number, text) => this.count(left, text);
  }

  showPanel(offer: Offer): void {
    this.offer = offer;
    this.chosen = false;
    this.openMe();
  }

  /** Waits for the player without showing anything. */
  autoSelect(offer: Offer): void {
    this.offer = offer;
    this.chosen = false;
    this.noShowTip = true;
    this.timer.startCount(choiceTime);
  }

  override beforeOpen(): boolean {
    return this.offer !== null;
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override afterOpen(): void {
    const { listBuff, listPartner, labNextIndex } = this.view;
    UIStage.getInstance().click = false;
    if (!this.noShowTip) this.timer.startCount(choiceTime);
    this.noShowTip = false;
    listBuff.array = this.offer!.buff;
    listPartner.array = SysRef.endlessPractice.fightFormat;
    labNextIndex.text = `即将挑战第${this.offer!.nextIndex}关`;
  }

  override afterClose(): void {
    UIStage.getInstance().click = true;
    this.timer.stopCount();
    if (!this.pass && !this.chosen) this.chooseBuff();
    this.pass = false;
  }

  /** The run has ended with the day. */
  giveUp(): void {
    this.pass = this.isOpen;
    this.noShowTip = false;
    this.timer.stopCount();
    this.closeMe();
    this.offer = null;
  }

  /** The server did not take the choice. */
  refused(): void {
    this.chosen = false;
  }

  /** Without an id one of those on offer. */
  chooseBuff(id?: number): void {
    const { buff } = this.offer!;
    const buffid = id ?? buff[Math.floor(Math.random() * buff.length)]?.itemid;
    if (this.chosen || !buffid) return;
    const { endlessPractice } = SysRef;
    this.sendRpcNotice(EndlessCmd.CHOOSE_BUFF, { buffid }, () => endlessPractice.leaveField());
    this.chosen = true;
  }

  private count(left: number, text: string): void {
    if (left <= 0 && this.noShowTip) {
      this.noShowTip = false;
      this.chooseBuff();
    } else if (left <= 0) {
      this.closeMe();
    }
    if (this.view) this.view.labLeftTime.text = `${Math.floor(left / 1000)}秒后自动选择`;
    const bar = SysRef.funEntranceManager.view;
    if (bar?.btnTipEndless.visible) bar.labTime.text = text;
  }
}
