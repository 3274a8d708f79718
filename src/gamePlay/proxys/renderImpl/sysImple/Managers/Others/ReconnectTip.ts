import { page, timer } from '#engine';
import { LoginNotice } from '#src/game/bry/login/notice/LoginNotice';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { waitSign } from '#src/game/bry/render/sysTools/comp/waitSign';
import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TimerServer } from '#src/game/bry/render/sysTools/utils/timer/TimerServer';
import { LogicCmd } from '#src/gamePlay/proxys/logicImpl/logicNotice/LogicCmd';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { diaoxianUI } from '#src/gamePlay/ui/Others/diaoxianUI';
import { PfApi } from '#src/pf/PfApi';
import { ManagerBase } from '../ManagerBase';
import { tell } from '../messageBox/tell';

/** Milliseconds before each try. */
const tryDelay = 2000;

/** A login without an answer has failed after so many milliseconds. */
export const loginPatience = 20_000;

const tries = 3;
const deedLost = '刚才的操作没有得到回应，请查看后再试';
const turningEffect = '40003';

/** Covers the game while it logs in again by itself; after some failures it must be loaded anew. */
export class ReconnectTip extends ManagerBase<diaoxianUI> {
  /** From the loss of the game's connection until there is a new one, or no hope of it. */
  isAtWork = false;

  /** Failed tries since the dialog opened. */
  private _accReconNum = 0;

  private isSignHeld = false;

  constructor() {
    super(diaoxianUI, '', false);
  }

  override initManager(): void {
    this.hear(LogicCmd.INFO_GAME_SERVER_ENTERED, this.connected);
  }

  /** Loads the turning sign while there is a connection. */
  prepare(): void {
    if (!this.isSignHeld) ResGetTools.effects?.holdEffect(turningEffect, 'start');
    this.isSignHeld = true;
  }

  /** The connection of a running game was lost. */
  begin(): void {
    this.isAtWork = true;
    waitSign.hide();
    timer.once(tryDelay, this, this.reconnect);
    this.call('playInterrupted');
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

  /** The connection of a login was lost, or came to nothing. */
  tryFailed(): void {
    if (!this.isOpen) return;
    timer.clear(this, this.unanswered);
    this._accReconNum++;
    if (this._accReconNum < tries) timer.once(tryDelay, this, this.login);
    else this.giveUp();
  }

  /** Without a network there is nothing to try. */
  private login(): void {
    if (page.isOffline) {
      timer.once(tryDelay, this, this.login);
      return;
    }
    this.sendNotice(LoginNotice.DC_LOGIN);
    timer.once(loginPatience, this, this.unanswered);
  }

  /** A hidden page may get all this time in one go, before any answer can reach it. */
  private unanswered(): void {
    if (BRYRender.myStage.hidden) {
      timer.once(loginPatience, this, this.unanswered);
      return;
    }
    BRYRender.net.close();
    this.tryFailed();
  }

  /** The news may be older than the loss of the connection that brought them. */
  private connected(): void {
    if (!BRYRender.net.connecting) return;
    this._accReconNum = 0;
    // Sent once more it might be paid twice.
    if (this.isAtWork && BRYRender.net.hasLostDeeds) SendMsgTools.message(deedLost);
    this.end();
  }

  /** There is a connection again, or no hope of one. */
  end(): void {
    this.isAtWork = false;
    timer.clearAll(this);
    this.closeMe();
  }

  private giveUp(): void {
    this.end();
    tell('您的网络不稳定，是否重新刷新游戏？', () => PfApi.getMe().reloadGame());
  }
}
