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

  /** What the publisher has told of the present login, perhaps more than once. */
  private told: string | null = null;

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
    this.bridge.callWithBack((answer) => {
      if (answer === this.told) return;
      this.told = answer;
      const user = readUser(answer);
      if (user) this.checkUser(user, loginFun);
      else this.refuse();
    }, 'login');
  }

  override reloadGame(): void {
    this.sdkLogOut();
  }

  override sdkLogOut(): void {
    this.told = null;
    this.bridge.call('logout');
  }

  override sdkSwitchAccount(): void {
    this.told = null;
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

  /** The publisher's signature is checked before the login goes on. */
  private checkUser(user: AppUser, loginFun: LoginFunction): void {
    const { openid, timeStamp, sign, channelid, antiAddictionStatus } = user;
    const checked = (answer: string) => {
      if (answer !== '1') {
        this.refuse();
        return;
      }
      LoginInfo.userData = user;
      LoginInfo.qid = String(openid);
      LoginInfo.pfSign = sign;
      LoginInfo.channel = channelid;
      LoginInfo.verify = antiAddictionStatus;
      loginFun();
      Logger.getMe().debug('验证签名成功');
    };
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
