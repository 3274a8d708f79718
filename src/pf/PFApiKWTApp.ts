import { clock, HttpRequest, nativeShell, page } from '#engine';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { Logger } from '#src/vemo/tools/log/Logger';
import { type GoodsTpl, type LoginFunction, PfApi } from './PfApi';

/** What the publisher tells of the account. */
interface AppUser {
  openid: string | number;
  timeStamp: string;
  sign: string;
  channelid: string;
  antiAddictionStatus: number;
}

/** Events of the role that the publisher counts. */
const report = { server: '1', created: '2', entered: '3', level: '4', left: '5' } as const;

const unverified = '签名验证错误';

/** A second press of the back button within this time leaves the game. */
const doublePress = 2000;

/**
 * The edition inside the publisher's app, whose native code logs in and takes payments. In a plain
 * browser the bridge to it does nothing.
 */
export class PFApiKWTApp extends PfApi {
  private readonly bridge = nativeShell.createBridge('demo.JSBridge');
  private lastBack = Number.NEGATIVE_INFINITY;

  /** What the publisher has told of a login last, perhaps more than once. */
  private told: string | null = null;

  /** Whose login that is: answers that belong to another one come too late. */
  private account: string | null = null;

  /** Who has logged in. The publisher may tell of him again, with another signature. */
  private entered: string | null = null;

  constructor() {
    super();
    LoginInfo.pfSDK = this.bridge;
    this.bridge.call('init');
    nativeShell.onBack = () => this.goBack();
  }

  override initSdkNLogin(_urlVal: string, loginFun: LoginFunction): void {
    if (!nativeShell.inside) {
      page.alert('请在游戏客户端中打开');
      return;
    }
    this.bridge.callWithBack((id) => {
      LoginInfo.imei = id;
    }, 'getDeviceID');
    this.bridge.callWithBack((answer) => this.takeLogin(answer, loginFun), 'login');
  }

  override reloadGame(): void {
    this.sdkLogOut();
  }

  override sdkLogOut(): void {
    this.forgetLogin();
    this.bridge.call('logout');
  }

  override sdkSwitchAccount(): void {
    this.forgetLogin();
    this.bridge.call('switchAccount');
  }

  override navi2Service(): void {
    this.bridge.call('showService');
  }

  override navi2Auth(): void {
    this.bridge.call('showAuth');
  }

  override checkRecharge(goodsTpl: GoodsTpl, exts = ''): void {
    PfApi.testRecharge?.(goodsTpl, exts);
  }

  override processSDKRecharge(argStr: string): void {
    this.bridge.call('pay', argStr);
  }

  override sendSelectSvr(): void {
    this.submit(report.server, 'none', 'none');
  }

  override sendCreateRole(roleName: string, roleID: number | string): void {
    this.submit(report.created, String(roleID), roleName);
  }

  override sendRoleInfo(): void {
    this.submit(report.entered);
  }

  override sendLevelChange(): void {
    this.submit(report.level);
  }

  override sendLogout(): void {
    this.submit(report.left);
  }

  private forgetLogin(): void {
    this.told = null;
    this.account = null;
    this.entered = null;
  }

  /** The publisher's signature is checked before the login goes on. */
  private takeLogin(told: string, loginFun: LoginFunction): void {
    if (told === this.told) return;
    const user = readUser(told);
    this.told = told;
    this.account = user && String(user.openid);
    if (!user) {
      this.refuse();
      return;
    }
    this.checkUser(user, (isTrue) => {
      const isPresent = String(user.openid) === this.account;
      if (isTrue && isPresent) this.enter(user, loginFun);
      else if (!isTrue && told === this.told && this.account !== this.entered) this.refuse();
    });
  }

  /** Only another account, or one that comes after the end of the last login, begins a game. */
  private enter(user: AppUser, loginFun: LoginFunction): void {
    const { openid, sign, channelid, antiAddictionStatus } = user;
    page.withdrawAlert(unverified);
    LoginInfo.userData = user;
    LoginInfo.qid = String(openid);
    LoginInfo.pfSign = sign;
    LoginInfo.channel = channelid;
    LoginInfo.verify = antiAddictionStatus;
    Logger.getMe().debug('验证签名成功');
    if (this.entered === this.account) return;
    this.entered = this.account;
    loginFun();
  }

  private checkUser({ openid, timeStamp, sign }: AppUser, told: (isTrue: boolean) => void): void {
    const checked = (answer: string) => told(answer === '1');
    new HttpRequest()
      .on('complete', null, checked)
      .on('error', null, checked)
      .send(`${LoginInfo.cp_pfAPIHost}/verification/is_kwt.php`, {
        method: 'POST',
        body: JSON.stringify({ openid, timeStamp, sign }),
      });
  }

  private refuse(): void {
    this.told = null;
    page.alert(unverified);
  }

  private submit(type: string, onlyID?: string, roleName?: string): void {
    this.bridge.call('submitInfo', JSON.stringify(this.getSubmitInfo(type, onlyID, roleName)));
  }

  private getSubmitInfo(type: string, onlyID?: string, roleName?: string): object {
    return {
      type,
      openid: LoginInfo.qid,
      serverid: LoginInfo.sid,
      servername: LoginInfo.srvName,
      roleid: onlyID ?? LoginInfo.loginOnlyID,
      rolename: roleName ?? LoginInfo.loginRole,
      // The first base values arrive before the role does, a new level reaches the role first.
      rolelevel: MyLogicData.role.level || MyLogicData.getLevel(),
    };
  }

  private goBack(): void {
    const now = clock.source();
    if (now - this.lastBack < doublePress) {
      this.bridge.call('exit');
      nativeShell.exit();
    } else {
      this.bridge.call('toastMsg', '再点击一次返回退出游戏');
    }
    this.lastBack = now;
  }
}

/** A login that came to nothing has no account. */
function readUser(answer: string): AppUser | null {
  try {
    const user = JSON.parse(answer) as AppUser | null;
    return user?.openid ? user : null;
  } catch {
    return null;
  }
}
