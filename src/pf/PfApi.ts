import { HttpRequest, page } from '#engine';
import { Global } from '#src/game/bry/bootstrap/Global';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { ResLoader } from '#src/game/resource/loader/ResLoader';

/** A row of the goods table. */
export interface GoodsTpl {
  readonly id: number;
}

/** Continues with the game login; the text is what the account is checked by, if there is one. */
export type LoginFunction = (checkText?: string) => void;

interface TextHolder {
  text: string;
}

/**
 * The publisher facade: everything that depends on the channel that ships the client. This one
 * answers every operation by itself; editions derive from it and replace some of them.
 */
export class PfApi {
  /** Facades of the editions that have their own, by edition code; filled before the start. */
  static readonly editions: Record<string, new () => PfApi> = Object.create(null);

  /** Opens a purchase with test money; set by the recharge screens. */
  static testRecharge: ((goodsTpl: GoodsTpl, exts: string) => void) | null = null;

  private static me: PfApi | null = null;

  canShare = false;
  canAddFav = false;
  canFollow = false;
  canService = false;
  /** The publisher's ambassador entry is offered. */
  pfVIP = false;
  /** The player has set the publisher's home page. */
  covered = false;
  /** The client runs in the mini-game runtime. */
  wxApp = false;
  showPFMoney = false;
  showAppHome = false;
  showLogout = false;

  protected pfMoney = 0;
  private readonly moneyLabels = new Set<TextHolder>();

  /** The one facade, made on the first call as the edition code says. */
  static getMe(): PfApi {
    PfApi.me ??= new (PfApi.editions[Global.CVER] ?? PfApi)();
    return PfApi.me;
  }

  /** The publisher's own module brings a facade that serves from now on. */
  static replaceMe(facade: PfApi): void {
    PfApi.me = facade;
  }

  get canPay(): boolean {
    return true;
  }

  get gameIcon(): string {
    return ResLoader.getAbResUrl('icon', 'gameicon.png');
  }

  // ---- login ----

  /** Runs the publisher's login, which may never end. */
  initSdkNLogin(_urlVal: string, loginFun: LoginFunction): void {
    this.canFollow = true;
    this.canShare = true;
    this.canAddFav = true;
    loginFun();
  }

  configGameArgs(callBack: () => void): void {
    callBack();
  }

  reloadGame(): void {
    page.reload();
  }

  sdkLogOut(): void {}

  sdkSwitchAccount(): void {}

  go2AppHome(): void {}

  navi2Service(): void {}

  navi2Auth(): void {}

  getSubChannelID(): string {
    return LoginInfo.sub_channel;
  }

  // ---- reports ----

  sendSelectSvr(): void {}

  /** The time is in seconds; the server does not always tell it. */
  sendCreateRole(_roleName: string, _roleID: number | string, _createTime?: number): void {}

  sendRoleInfo(): void {}

  sendLevelChange(): void {}

  sendLogout(): void {}

  checkGetPfGift(): void {}

  /** Tells whether a player's text must not be shown. */
  checkContentSensitive(_content: string, callBack: (sensitive: boolean) => void): void {
    callBack(false);
  }

  // ---- sharing, following, favourites ----

  shareGame(
    _title: string,
    _content: string,
    callBack: (result: { retCode: number }) => void,
    gameShareFun: () => void,
  ): void {
    gameShareFun();
    callBack({ retCode: 0 });
  }

  follow(refreshCB: () => void): void {
    LoginInfo.followed = true;
    refreshCB();
  }

  queryFollowState(refreshCB: () => void): void {
    refreshCB();
  }

  add2Fav(callBack: (result: { result: number }) => void): void {
    callBack({ result: 0 });
  }

  initShareConfig(_title: string, _content: string, _callBack: () => void): void {}

  initAddFavConfig(_callBack: () => void): void {}

  queryCoverState(_sucHandler: () => void): void {}

  checkSendMsg2Friends(_msg: string): void {}

  checkLevLimitedSys(_listener: () => void): void {}

  // ---- purchases ----

  rmb2PFMoneyDesc(rmb: number | string): string {
    return `¥${rmb}`;
  }

  /** Starts a purchase. The server reports its success by itself, later. */
  checkRecharge(goodsTpl: GoodsTpl, exts = '', _queryBalance = false): void {
    if (Global.CVER === Global.CVER_PELLAM) PfApi.testRecharge?.(goodsTpl, exts);
    else this.rechargeReq(goodsTpl, exts);
  }

  /** Has the web API prepare the order. */
  rechargeReq(goodsTpl: GoodsTpl, exts: string): void {
    const order = {
      goodsid: goodsTpl.id,
      accountid: LoginInfo.qid,
      zoneid: LoginInfo.srvCfg?.id,
      rolenameinfo: LoginInfo.loginRole,
      mpf: LoginInfo.mpf,
      imei: LoginInfo.imei,
      payIP: LoginInfo.clientIP,
      exts,
    };
    new HttpRequest()
      .on('complete', this, this.orderPrepared)
      .on('error', this, this.orderFailed)
      .send(`${LoginInfo.cp_pfAPIHost}/rechargeapi/is_recharge${Global.CVER}.php`, {
        method: 'POST',
        body: JSON.stringify(order),
      });
  }

  /** Hands the prepared order to the publisher's payment. */
  processSDKRecharge(argStr: string): void {
    this.parseJsonRet(argStr);
  }

  parseJsonRet(retStr: string): unknown {
    try {
      return JSON.parse(retStr);
    } catch {
      page.alert('充值请求返回格式错误');
      return null;
    }
  }

  queryPFMoney(): void {}

  updatePFMoney(): void {
    for (const label of this.moneyLabels) label.text = this.getPfMoneyStr(this.pfMoney);
  }

  bindPFMoney2Lab(lab: TextHolder): void {
    if (this.moneyLabels.has(lab)) return;
    this.moneyLabels.add(lab);
    lab.text = this.getPfMoneyStr(this.pfMoney);
  }

  getPfMoneyStr(money: number): string {
    if (money > 10000) return `${(money / 10000).toFixed(2)}万`;
    return money === 10000 ? '1万' : String(money);
  }

  private orderPrepared(answer: string): void {
    this.processSDKRecharge(answer);
    this.queryPFMoney();
    this.updatePFMoney();
  }

  private orderFailed(): void {
    page.alert('充值请求失败');
  }
}
