import { create, type HttpRequest, storage } from '#engine';
import { Global } from '#src/game/bry/bootstrap/Global';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import type { ServerRecord } from '#src/game/bry/login/business/ServerRecord';
import { BitTools } from '#src/game/bry/render/sysTools/utils/BitTools';
import type { DisplayMaster } from '#src/game/display/master/DisplayMaster';
import { DisplayMasterNotice } from '#src/game/display/master/DisplayMasterNotice';
import { GameStageState } from '#src/game/display/master/GameStageState';
import { LoaderTask } from '#src/game/resource/loader/LoaderTask';
import { PfApi } from '#src/pf/PfApi';
import { LoginEvent } from './events/LoginEvent';
import type { LoginLeader } from './LoginLeader';
import { SrvItem } from './view/SrvItem';
import { TokenLoginView } from './view/TokenLoginView';

/** The lists that can be the first one, with what the player reads when one cannot be had. */
const faults = {
  current: '获取最近服务器列表出错',
  rec: '获取推荐服务器列表出错',
  test: '获取测试服务器列表出错',
} as const;

/** Keeps who was sent to a server that he has not chosen, until a login succeeds: next time he chooses. */
const sent = 'login.failed';

/** Finds the server to log in to. Only a player who is new to the game need not choose. */
export class ServerChoice {
  private view: TokenLoginView | null = null;

  /** For the list that is offered next. */
  private request: HttpRequest | null = null;

  constructor(private readonly leader: LoginLeader) {}

  start(): void {
    this.ask(LoginInfo.test ? 'test' : 'current');
  }

  /** The login server has let the player in. */
  succeed(): void {
    this.close();
    storage.remove(sent);
  }

  private close(): void {
    this.view?.dispose();
    this.view?.destroy();
    this.view = null;
  }

  /** Another account may come before the answer for the last one. */
  private ask(type: keyof typeof faults): void {
    this.request?.offAll();
    this.request = TokenLoginView.querySrvList(
      type,
      (list) => {
        TokenLoginView.loginHis = list;
        const first = list.data[0];
        if (first) this.offer(type, first);
        else this.goWithout(type);
      },
      () => this.leader.line.fail(faults[type]),
    );
  }

  private offer(type: string, server: ServerRecord): void {
    LoginInfo.srvCfg = server;
    const open = !BitTools.isSet(server.state, SrvItem.MAINTAIN);
    const account = LoginInfo.qidWithOS;
    if (type === 'rec' && open && storage.getText(sent) !== account) {
      storage.setText(sent, account);
      this.leader.debugInfo(`登录服务器id：${server.id}`);
      this.leader.enterServer(server);
    } else {
      LoaderTask.getTask('uiAtlas').run('denglu.json', this.showView, this);
    }
  }

  private goWithout(type: keyof typeof faults): void {
    if (type === 'current') this.ask('rec');
    else if (type === 'test')
      this.leader.line.fail(`不存在对应平台测试服，平台标识：${Global.CVER}`);
    else this.leader.line.fail(faults.rec);
  }

  /** A publisher that tells of its login again has the choice begin anew. */
  private showView(): void {
    this.close();
    const display = this.leader.context.getLeaderByTotem('display') as DisplayMaster;
    this.view = create(TokenLoginView).on(LoginEvent.LOGIN_CLICK, this, this.chosen);
    display.getGameStage().getBoot().addChild(this.view);
    this.leader.send(DisplayMasterNotice.CHANGE_STATE, GameStageState.LOGIN);
  }

  private chosen({ data }: LoginEvent): void {
    this.leader.enterServer(data as ServerRecord);
    PfApi.getMe().sendSelectSvr();
  }
}
