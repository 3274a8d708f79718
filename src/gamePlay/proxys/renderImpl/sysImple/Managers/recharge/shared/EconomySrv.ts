import '../TestRechargeManager';
import { clock, device, HttpRequest, page } from '#engine';
import { Global } from '#src/game/bry/bootstrap/Global';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { type GoodsTpl, PfApi } from '#src/pf/PfApi';
import { isReleased } from '../../funcOpen/isReleased';

/** Milliseconds in which a second tap buys nothing. */
const pause = 1500;

const payWindow = { width: 500, height: 600 };

/** The one way to buy something for money. What was bought arrives from the server by itself. */
export class EconomySrv {
  private static lastCall = Number.NEGATIVE_INFINITY;

  /**
   * Hands the goods to the publisher; false right after another purchase, or where none is possible.
   * `exts` tells the server more of the purchase, such as what was picked.
   */
  static gotoPrepay(goodsTpl: GoodsTpl, exts = ''): boolean {
    if (clock.now - EconomySrv.lastCall <= pause) return false;
    EconomySrv.lastCall = clock.now;
    if (!isReleased('recharge')) return false;
    PfApi.getMe().checkRecharge(goodsTpl, exts);
    return true;
  }

  /** The same for the id of the goods; false for goods that do not exist. */
  static rechargeGoods(goodsId: number): boolean {
    const goods = TplTable.getTbl(TplType.RECHARGE).findTplInfo(goodsId);
    return goods !== null && EconomySrv.gotoPrepay(goods);
  }

  // ---- what the payments of publishers need ----

  /** The part of a product id "ios|others" that is meant for this device. */
  static getItemID(itemID: string): string {
    const [ios = '', others = ios] = itemID.split('|');
    return device.isIOS ? ios : others;
  }

  /** There is no page with cards for newcomers. */
  static gotoGetCard(): boolean {
    return false;
  }

  static processIFrameRecharge(url: string): void {
    page.loadHidden(url);
  }

  static popRechargeWnd(url: string): void {
    const hasRoom = device.isDesktop || device.isTablet;
    page.openWindow(url, '充值钻石', hasRoom ? payWindow : null);
  }

  static parseJsonRet(retStr: string): unknown {
    return PfApi.getMe().parseJsonRet(retStr);
  }

  /** Has the web API prepare an order in the older way, as a form. */
  static recharge(goodsTpl: GoodsTpl, exts = '', callBack: (answer: string) => void): void {
    const order = new URLSearchParams({
      goodsid: String(goodsTpl.id),
      accountid: LoginInfo.qid,
      zoneid: String(LoginInfo.srvCfg?.id),
      rolenameinfo: LoginInfo.loginRole,
      mpf: String(LoginInfo.mpf),
      exts,
    });
    new HttpRequest()
      .on('complete', null, callBack)
      .on('error', null, () => page.alert('充值请求失败'))
      .send(`${LoginInfo.cp_pfAPIHost}/rechargeapi/is_recharge${Global.CVER}.php`, {
        method: 'POST',
        body: String(order),
        headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
      });
  }
}
