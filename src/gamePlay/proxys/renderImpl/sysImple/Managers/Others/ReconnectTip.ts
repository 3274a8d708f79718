import { timer } from '#engine';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import { TimerServer } from '#src/game/bry/render/sysTools/utils/timer/TimerServer';
import { diaoxianUI } from '#src/gamePlay/ui/diaoxianUI';
import { textColor } from '#src/gamePlay/ui/theme';
import { PfApi } from '#src/pf/PfApi';
import { ManagerBase } from '../ManagerBase';
import { tell } from '../messageBox/tell';

const retryDelay = 2000;
const tries = 3;
const turningEffect = '40003';

/** Covers the game while it logs in again by itself; after some failures it must be loaded anew. */
export class ReconnectTip extends ManagerBase<diaoxianUI> {
  /** Connections lost since the dialog opened. */
  private _accReconNum = 0;

  constructor() {
    super(diaoxianUI, 'diaoxian', '', false);
  }

  override initManager(): void {
    this.hear('2.47', 'stServerWaittingClient', this.connected);
    this.onNotice('logicShowOffLine', this.connectionLost);
  }

  reconnect(): void {
    this._accReconNum = 0;
    this.openMe();
  }

  override initPanel(): void {
    const { view } = this;
    this.place({ uiStage: BRYRender.myAlert });
    view.imgBg.visible = false;
    view.imgBand.visible = true;
    // The turning sign stands in the middle.
    view.labDCTime.centerY = 88;
    view.labDCDesc.centerY = 130;
    view.labDCTime.color = textColor.onLacquer;
    view.labDCDesc.color = textColor.onLacquerSoft;
    ResGetTools.playEffect(view, turningEffect, 'start', true);
  }

  override afterOpen(): void {
    this.view.labDCDesc.text = TimerServer.formatByDate(
      '[hh]:[mm]:[ss]  正在重新连接……',
      new Date(),
    );
    this.login();
  }

  private login(): void {
    this.sendNotice('DC_Login');
  }

  private connected(): void {
    this._accReconNum = 0;
    timer.clear(this, this.login);
    this.closeMe();
  }

  private connectionLost(): void {
    this._accReconNum++;
    if (!this.isOpen) return;
    if (this._accReconNum < tries) timer.once(retryDelay, this, this.login);
    else this.giveUp();
  }

  private giveUp(): void {
    this.closeMe();
    tell('您的网络不稳定，是否重新刷新游戏？', () => PfApi.getMe().reloadGame());
  }
}
