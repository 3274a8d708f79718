import { clock, guarded, timer } from '#engine';
import { LoginNotice } from '#src/game/bry/login/notice/LoginNotice';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import type { ILeaderProxy } from '#src/game/bry/render/ILeaderProxy';
import type { INoticeFollower } from '#src/game/bry/render/INoticeFollower';
import { TimerServer } from '#src/game/bry/render/sysTools/utils/timer/TimerServer';
import { UINotice } from '#src/game/bry/render/UINotice';
import { TotemNotice } from '#src/vemo/framework/TotemNotice';
import { QuickListener } from './sysImple/Managers/Others/QuickListener';
import { SysRef } from './sysImple/SysRef';

/** Milliseconds after which the rest of a notice's listeners waits for the next frame. */
const sliceTime = 33;

type Listeners = Record<string, INoticeFollower[]>;

/**
 * Hands what arrives at the UI side to the screens that follow it: notices in slices of time,
 * direct calls at once.
 */
export class RenderProxy implements ILeaderProxy {
  static _this: RenderProxy;

  readonly sysRef: SysRef;

  private readonly _noticeListener: Listeners = Object.create(null);
  private readonly _callListener: Listeners = Object.create(null);

  constructor() {
    // The managers register with this proxy while the registry makes them.
    RenderProxy._this = this;
    this.sysRef = new SysRef();
    for (const name of this.getNoticeList()) this.followOnBus(name);
  }

  getNoticeList(): readonly string[] {
    return [LoginNotice.BASE_LOADING_OK, UINotice.LOGIN_OK, UINotice.MASTER_EXP_CHANGE];
  }

  registerNotice(name: string, listener: INoticeFollower, directCall = false): void {
    const listeners = directCall ? this._callListener : this._noticeListener;
    listeners[name] ??= [];
    listeners[name].push(listener);
    if (!directCall) this.followOnBus(name);
  }

  /** Forgets every entry of the listener under the name. */
  unregisterNotice(name: string, listener: INoticeFollower, directCall = false): void {
    const listeners = directCall ? this._callListener : this._noticeListener;
    const list = listeners[name];
    if (list) listeners[name] = list.filter((one) => one !== listener);
  }

  execute(notice: TotemNotice): void {
    const name = notice.getName();
    QuickListener.getMe().exeNotice(name, notice.getBody(), false);
    if (name === UINotice.LOGIN_OK) {
      BRYRender.loginOK = true;
      this.checkBeatFinish();
      return;
    }
    if (name === LoginNotice.BASE_LOADING_OK) {
      BRYRender.baseLoadingOk = true;
      this.checkBeatFinish();
    }
    const listeners = this._noticeListener[name];
    if (listeners) this.slowExe(listeners, notice);
  }

  /** Hands a notice on from a place in the list, until the slice of time is used up. */
  slowExe(listeners: readonly INoticeFollower[], notice: TotemNotice, index = 0): void {
    const start = clock.source();
    for (let at = index; at < listeners.length; at++) {
      guarded(() => listeners[at]!.exeNotice(notice));
      if (at + 1 < listeners.length && clock.source() - start > sliceTime) {
        timer.frameOnce(1, this, this.slowExe, [listeners, notice, at + 1], false);
        return;
      }
    }
    if (notice.getName() === LoginNotice.BASE_LOADING_OK)
      BRYRender._this.send(LoginNotice.FEATURES_READY);
  }

  commandHandler(cmd: string, body?: unknown, type = ''): void {
    QuickListener.getMe().exeNotice(cmd, body, true);
    const listeners = this._callListener[cmd];
    if (!listeners) return;
    const notice = new TotemNotice(cmd, body, type, BRYRender._this.getTotem(), 0);
    for (const listener of listeners) guarded(() => listener.exeNotice(notice));
  }

  update(): void {
    TimerServer.update();
  }

  /** Takes the layers anew once the login and the base loading are both done. */
  private checkBeatFinish(): void {
    if (BRYRender.loginOK && BRYRender.baseLoadingOk) BRYRender._this.takeParts();
  }

  private followOnBus(name: string): void {
    BRYRender.myContext.registerNotice(name, BRYRender._this.getTotem());
  }
}
