import { credentials, storage } from '#engine';

/** An account as the channel describes it; it may say more than this. */
export interface UserInfo {
  account: string;
  /** The account's id at the channel, which may write it as a number. */
  openid: string | number;
  /** "true" or "false". */
  guest: string;
  rememberPwd?: boolean;
}

const storageKey = 'login.cur';

/**
 * The account with which this device logs in. It is remembered without its password, which only
 * the platform's own store of passwords may keep.
 */
export class UserWrapper {
  readonly info: UserInfo;

  /** What the player has typed in for this account. */
  pwd = '';

  constructor(info: UserInfo) {
    const { pwd: _, password: __, ...others } = info as UserInfo & Record<string, unknown>;
    this.info = others;
  }

  static makeNewGuest(): UserWrapper {
    const now = Date.now();
    return new UserWrapper({ account: `YKZH${now}`, openid: `g${now}`, guest: 'true' });
  }

  static makeNewUser(account: string, pwd: string, openID: string): UserWrapper {
    const user = new UserWrapper({ account, openid: openID, guest: 'false' });
    user.pwd = pwd;
    return user;
  }

  /** None when nobody has logged in here. */
  static getLastLoginUser(): UserWrapper | null {
    const info = storage.getJson(storageKey) as UserInfo | null;
    return info?.openid ? new UserWrapper(info) : null;
  }

  get openID(): string {
    return String(this.info.openid);
  }

  get account(): string {
    return this.info.account;
  }

  get guest(): boolean {
    return this.info.guest === 'true';
  }

  get rememberPwd(): boolean {
    return this.info.rememberPwd === true;
  }

  set rememberPwd(value: boolean) {
    this.info.rememberPwd = value;
  }

  /** The remembered password; empty when there is none. */
  async loadPwd(): Promise<string> {
    return (this.rememberPwd && (await credentials.load(this.account))) || '';
  }

  /** The device remembers one account. */
  save2CurUser(): void {
    storage.setJson(storageKey, this.info);
    if (this.rememberPwd) credentials.save(this.account, this.pwd);
    else credentials.remove();
  }
}
