import { page, stage, timer } from '#engine';
import { LoginNotice } from '#src/game/bry/login/notice/LoginNotice';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { UIStage } from '#src/game/bry/render/sysTools/comp/uiStage/UIStage';
import { waitSign } from '#src/game/bry/render/sysTools/comp/waitSign';
import { renderCommand } from '#src/gamePlay/proxys/logicImpl/commands';
import { MessageBox } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/messageBox/MessageBox';
import { tell } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/messageBox/tell';
import { DCTipPanel } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/Others/DCTipPanel';
import { ReconnectTip } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/Others/ReconnectTip';
import { PfApi } from '#src/pf/PfApi';

/** An answer on the way into the game that takes so many milliseconds does not come any more. */
const patience = 20_000;

/** Milliseconds before each try to get the line back. */
const tryDelay = 2000;

const tries = 3;

/**
 * - **starting**: the client lacks what the login needs.
 * - **choosing**: the player logs in at the publisher, and chooses a server.
 * - **loading**: he has chosen, and the game is still on its way.
 * - **entering**: the servers let him in.
 * - **creating**: he has no role there, sees the story and makes one.
 * - **playing**, from when the game server has let him in.
 * - **returning**: the line was lost. The client logs in again by itself, and plays on. It tries three times.
 * - **over**: a server has refused, or somebody plays elsewhere, or there is no line. The player reads why, and
 *   begins anew.
 */
type State =
  'starting' | 'choosing' | 'loading' | 'entering' | 'creating' | 'playing' | 'returning' | 'over';

/** The player's line to the game: where he is on his way, and what becomes of him when it is lost. */
export class GameLine {
  state: State = 'starting';

  /** How often the client has failed to come back since the last game. */
  private failures = 0;

  /** Whatever was waited for until now is over. */
  go(state: State): void {
    this.state = state;
    timer.clearAll(this);
    if (state === 'playing') return;
    BRYRender.loginOK = false;
    if (state === 'entering') waitSign.show();
    else waitSign.hide();
  }

  /** A server was asked on the way into the game. One that says nothing more is as good as lost. */
  expectAnswer(): void {
    timer.once(patience, this, this.unanswered);
  }

  /** A hidden page may get all this time in one go, before any answer can reach it. */
  private unanswered(): void {
    if (stage.hidden) {
      this.expectAnswer();
      return;
    }
    BRYRender.net.close();
    this.lose();
  }

  /** The game server has let the player in, and may not be ready yet. Who comes back waits for that. */
  letIn(): void {
    if (this.state === 'playing') return;
    if (this.state !== 'returning') this.go('playing');
    this.expectAnswer();
  }

  /** The game server is ready, perhaps after a lost line: open windows show the present state then. */
  play(): void {
    const { net } = BRYRender;
    // The news may be older than the loss of the line that has brought them.
    if (!net.connecting) return;
    const isBack = this.state === 'returning';
    this.go('playing');
    this.failures = 0;
    ReconnectTip.getMe().closeMe();
    ReconnectTip.getMe().prepare();
    // Sent once more it might be paid twice.
    if (isBack && net.hasLostDeeds) tell('刚才的操作没有得到回应，请查看后再试');
    for (const window of UIStage.getInstance().openManagers) window.bringUpToDate();
  }

  /** The line has ended. A server may hang up when the next one is on its way already. */
  lose(): void {
    if (BRYRender.net.connecting) return;
    switch (this.state) {
      case 'entering':
      case 'creating':
        this.fail('已与服务器断开连接，将重新进入游戏');
        break;
      case 'playing':
        this.returnLater();
        renderCommand('playInterrupted');
        break;
      case 'returning':
        this.failures++;
        if (this.failures < tries) this.returnLater();
        else this.fail('您的网络不稳定，是否重新刷新游戏？');
        break;
    }
  }

  private returnLater(): void {
    this.go('returning');
    timer.once(tryDelay, this, this.reconnect);
  }

  /** Without a network there is nothing to try. */
  private reconnect(): void {
    const tip = ReconnectTip.getMe();
    if (!tip.isOpen) tip.openMe();
    if (page.isOffline) this.returnLater();
    else BRYRender._this.send(LoginNotice.DC_LOGIN, null, null, 0);
  }

  /** The player reads why he cannot go on, and the game begins anew. */
  fail(text: string, button?: string): void {
    if (this.state === 'over') return;
    const isFresh = ['choosing', 'loading', 'entering'].includes(this.state);
    this.end();
    const startAnew = () => {
      // A publisher's app need not load the page again: the next login begins on the same screen.
      if (isFresh) this.go('choosing');
      PfApi.getMe().reloadGame();
    };
    MessageBox.showMsg(text, startAnew, { confirm: button, noCancel: true });
  }

  /** Somebody has logged in with this account on another device: nothing may take it back by itself. */
  takenOver(): void {
    this.end();
    DCTipPanel.getMe().openMe();
  }

  private end(): void {
    this.go('over');
    BRYRender.net.close();
    ReconnectTip.getMe().closeMe();
  }
}
