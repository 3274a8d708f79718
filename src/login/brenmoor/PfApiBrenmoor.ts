import { HttpRequest, nativeShell } from '#engine';
import { Global } from '#src/game/bry/bootstrap/Global';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { DisplayMasterNotice } from '#src/game/display/master/DisplayMasterNotice';
import { GameStageState } from '#src/game/display/master/GameStageState';
import { MessageBox } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/messageBox/MessageBox';
import { SysRef } from '#src/gamePlay/proxys/renderImpl/sysImple/SysRef';
import { type LoginFunction, PfApi } from '#src/pf/PfApi';
import { SimAPI } from '#src/simAPI/SimAPI';
import { Framework } from '#src/vemo/framework/Framework';
import { GameArgs } from '#src/vemo/tools/GameArgs';
import { LoginManager } from './LoginManager';
import { type UserInfo, UserWrapper } from './UserWrapper';

/** What the channel answers about an account: 0 and the account, or why not. */
export interface AccountReply {
  errCode: number;
  errMsg: string;
  userInfo?: UserInfo;
}

export type AccountCallBack = (reply: AccountReply) => void;

const noAnswer: AccountReply = { errCode: -1, errMsg: '网络异常，请稍后再试' };

/** The edition of the web channel: players have accounts there, or play as guests. */
export class PfApiBrenmoor extends PfApi {
  private loginFun: LoginFunction | null = null;

  /** None in a plain page: the login then uses the page's own values. */
  private checkText?: string;

  override initSdkNLogin(_urlVal: string, loginFun: LoginFunction): void {
    this.loginFun = loginFun;
    if (nativeShell.inside) this.loadParams();
    else this.showLogin();
  }

  /** A player who has been here before chooses the account; anybody else plays as a guest. */
  showLogin(): void {
    const user = UserWrapper.getLastLoginUser();
    SysRef.sendNotice(DisplayMasterNotice.CHANGE_STATE, GameStageState.LOGIN);
    LoginManager.getMe().showGround();
    if (user) LoginManager.getMe().showLogin(user);
    else this.createGuestNLogin();
  }

  createGuestNLogin(): void {
    this.ask('register', UserWrapper.makeNewGuest().info, ({ errCode, userInfo }) => {
      if (errCode === 0) this.login(new UserWrapper(userInfo!));
      else tryAgain('创建游客账号失败，请重试', () => this.createGuestNLogin());
    });
  }

  login(user: UserWrapper): void {
    user.save2CurUser();
    LoginInfo.pfSDK = user;
    LoginInfo.qid = user.openID;
    this.loginFun?.(this.checkText);
  }

  /** Whether the account exists and has that password. */
  getUserInfo(account: string, pwd: string, callBack: AccountCallBack): void {
    this.ask('login', { account, pwd }, callBack);
  }

  /** Makes an account with which the present guest goes on. */
  bindNewUserWithGuest(account: string, pwd: string, callBack: AccountCallBack): void {
    const openid = UserWrapper.getLastLoginUser()?.openID;
    this.ask('bind', { account, pwd, openid }, callBack);
  }

  /** In the app the page's values come from the web API. */
  private loadParams(): void {
    LoginInfo.pfSDK = nativeShell.createBridge('demo.JSBridge');
    const fail = () => tryAgain('获取登录参数失败，请重试', () => this.loadParams());
    const take = (address: string) => {
      if (!address.includes('?')) {
        fail();
        return;
      }
      Global.URL_VAL = address;
      Framework.getInstance().setProperty('system.urlVal', address);
      LoginInfo.parseInfo(address);
      this.checkText = LoginInfo.checkText;
      this.showLogin();
    };
    SimAPI.sendURLRequest(`${LoginInfo.cp_pfAPIHost}/loginParam.php`, null, 'text', take, fail);
  }

  /** Passwords travel in the body only, securely wherever the page does, and to nobody else. */
  private ask(script: string, body: object, callBack: AccountCallBack): void {
    const base = GameArgs.testAPIPath;
    const fail = () => callBack(noAnswer);
    if (!base) {
      fail();
      return;
    }
    const safeBase = LoginInfo.isHttps ? base.replace(/^http:/, 'https:') : base;
    new HttpRequest()
      .on('complete', null, (answer) => callBack(readReply(answer)))
      .on('error', null, fail)
      .send(`${safeBase}/${script}.php`, {
        method: 'POST',
        body: JSON.stringify(body),
        type: 'json',
      });
  }
}

/** Channels write 0 as a text too. A success that names no account is none. */
function readReply(answer: Partial<AccountReply> | null): AccountReply {
  const { errCode, errMsg, userInfo } = answer ?? {};
  const succeeded = String(errCode) === '0';
  if (succeeded && userInfo?.openid) return { errCode: 0, errMsg: '', userInfo };
  return succeeded || !errMsg ? noAnswer : { errCode: Number(errCode), errMsg };
}

function tryAgain(text: string, action: () => void): void {
  MessageBox.showMsg(text, action, { confirm: '重 试', noCancel: true });
}
