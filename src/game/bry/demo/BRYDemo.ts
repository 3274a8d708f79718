/*
 * Reports that the program is loaded and asks for the preloading while the leader is being set up,
 * then waits for the one notice it subscribes to. When START_LOGIN comes, a token is built from
 * the values in LoginInfo and sent on as RESETLOGIN: directly in the internal edition, otherwise
 * from the callback of the publisher's login. The token is built only at the moment of sending, so
 * what that login changes in LoginInfo is still taken in.
 */
import { BootNotice } from '#src/game/bry/bootstrap/BootNotice';
import { Global } from '#src/game/bry/bootstrap/Global';
import { LogicNotice } from '#src/game/bry/logic/LogicNotice';
import { HttpTestValue } from '#src/game/bry/logic/statistics/HttpTestValue';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import type { LoginToken } from '#src/game/bry/login/business/LoginToken';
import { LoginNotice } from '#src/game/bry/login/notice/LoginNotice';
import { PfApi } from '#src/pf/PfApi';
import { Leader } from '#src/vemo/framework/Leader';
import { BRYDemoNotice } from './BRYDemoNotice';

/** Sets the client going once all bundles are there, and runs the publisher's login. */
export class BRYDemo extends Leader {
  override initializeLeader(): void {
    if (this.context.getFramework().isDebug) this.listBundles();
    this.send(LogicNotice.LOGIC_THROW_STATISTICS, { event: HttpTestValue.EVENT_PROGRAM_LOADED });
    this.send(BootNotice.PRE_LOADING, { showStory: false });
  }

  override getLeaderNoticeList(): readonly string[] {
    return [BRYDemoNotice.START_LOGIN];
  }

  /** The publisher's login may name another account; it then gives its own check text. */
  override execute(): void {
    // Read before the publisher's login starts, so a callback without a text of its own still
    // sends the check text that belonged to the page.
    const pageText = LoginInfo.checkText;
    // The default stands in for a missing argument only; an empty text from the publisher is sent
    // as it is.
    const login = (checkText = pageText) => this.send(LoginNotice.RESETLOGIN, makeToken(checkText));
    if (Global.CVER === Global.CVER_INTERNAL) login();
    else PfApi.getMe().initSdkNLogin(Global.URL_VAL, login);
  }

  private listBundles(): void {
    this.logger.info('启动时模块表：------------------------------------------');
    for (const bundle of this.context.getBundles()) {
      const place = `${bundle.isLeader()}${bundle.getBundleID()}${bundle.getTotem()}`;
      this.logger.info(`\t${place}\t${bundle.getSymbolicName()}`);
    }
  }
}

/**
 * The zone comes from LoginInfo.sid and is 0 as long as no server is chosen and no zone typed in.
 */
function makeToken(checkParam: string): LoginToken {
  return {
    szAccount: LoginInfo.qidWithOS,
    checkParam,
    szPassMd5Str: LoginInfo.sign,
    szChannelid: LoginInfo.appID,
    username: LoginInfo.qidWithOS,
    zoneidphp: LoginInfo.sid,
    szSubChannelid: LoginInfo.sub_channel,
    szidfa: 'null',
    szTimeStamp: LoginInfo.time,
    pf: LoginInfo.platform,
    client: LoginInfo.client,
    szClientIP: LoginInfo.clientIP,
    imei: LoginInfo.imei,
  };
}
