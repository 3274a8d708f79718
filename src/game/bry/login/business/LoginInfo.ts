/*
 * Keeps, in static fields shared by the whole client, what the page address tells about the
 * account and what is known of the chosen server. parseInfo fills the page values from a query;
 * later, setting srvCfg derives zone, display name and host from the server record. The getters
 * for zone, account name and check text work out their result at each read, so they follow later
 * changes, and the login token is built from them.
 */
import { device, page } from '#engine';
import { URLVariables } from '#src/simAPI/URLVariables';
import { Framework } from '#src/vemo/framework/Framework';
import { Logger } from '#src/vemo/tools/log/Logger';
import { type ServerRecord, serverName } from './ServerRecord';

/** What the whole client knows of the account, the page and the chosen server. */
export class LoginInfo {
  /**
   * Names of the query parameters. Several differ from the field that they fill: username goes to
   * qid, gameid to appID, cm to verify, agent to platform, clienttype to client and focus to
   * followed.
   */
  static readonly PARAM_APP_KEY = 'appKey';
  static readonly PARAM_APP_ID = 'gameid';
  static readonly PARAM_CHANNEL = 'channel';
  static readonly PARAM_SUB_CHANNEL = 'subchannel';
  static readonly PARAM_QID = 'username';
  static readonly PARAM_ACCOUNT = 'account';
  static readonly PARAM_TIME = 'time';
  static readonly PARAM_SIGN = 'sign';
  static readonly PARAM_VERIFY = 'cm';
  static readonly PARAM_PLATFORM = 'agent';
  static readonly PARAM_EXT = 'ext';
  static readonly PARAM_CLIENT = 'clienttype';
  static readonly PARAM_PF_SIGN = 'pfSign';
  static readonly PARAM_TEST = 'test';
  static readonly PARAM_CLIENT_IP = 'clientIP';
  static readonly PARAM_FOLLOWED = 'focus';
  static readonly PARAM_SHOW_FOLLOW = 'showFocus';
  static readonly PARAM_SHOW_SHARE = 'showShare';
  static readonly PARAM_SHOW_FAVOR = 'showFavor';
  static readonly PARAM_FAVOR_ADDED = 'favorAdded';
  static readonly PARAM_INVITER = 'inviter';
  static readonly PARAM_INVITER_SID = 'inviterSid';
  static readonly PARAM_GAME_URL = 'gameURL';
  static readonly PARAM_RECHARGE_OS_TYPE = 'rechargeOSType';
  static readonly PARAM_PF_GIFT_ID = 'giftID';

  static appKey = '';
  /** The account id that the publisher gave. */
  static qid = '';
  static account = '';
  static rechargeOSType = 1;
  static time = '';
  /**
   * The word 'empty' here and below stands only until a query is parsed; after that a missing sign
   * is an empty text.
   */
  static sign = 'empty';
  static verify = 1;
  static platform = 'empty';
  static ext = 'empty';
  static client = 'empty';
  static test = false;
  static clientIP = '';
  static pfSign = '';
  static appID = 'empty';
  static channel = '';
  static sub_channel = '';
  static followed = false;
  static showFollow = false;
  static showShare = false;
  static showFavor = false;
  static favorAdded = false;
  static inviter = '';
  static inviterSid = '';
  static gameURL = '';
  static giftID = 0;

  static isHttps = false;
  /** The device: 1 Android, 2 iOS, 0 any other. */
  static mpf = 1;
  /** Display name of the chosen server. */
  static srvName = '';
  /** Host of the chosen server. */
  static server = '';
  /** A zone that a developer typed in; 0 for none. */
  static debugSrvID = 0;
  static loginRole = '玩家未起名';
  /** A number where it is exact, otherwise the decimal text. */
  static loginOnlyID: number | string = 0;
  /**
   * BootView shows its picture imgYBTip along with the progress only if this is true.
   */
  static newPlayer = false;
  /**
   * Goes into the login token as it stands, thus as 'unknown' unless it has been set.
   */
  static imei = 'unknown';
  /** The publisher's bridge or user object, where the edition has one. */
  static pfSDK: unknown = null;
  static userData: unknown = null;

  private static chosen: ServerRecord | null = null;
  /**
   * Kept apart from the record, so it outlasts a srvCfg that is set back to null.
   */
  private static zone = 0;

  /** Takes the page values from a text with a query in it. */
  static parseInfo(url: string): void {
    // This and the device come from the surroundings and not from the text, so they are set even
    // if the text has no query.
    LoginInfo.isHttps = page.address.startsWith('https:');
    LoginInfo.mpf = device.isAndroid ? 1 : device.isIOS ? 2 : 0;
    const query = url.split('?')[1];
    // Undefined means that there is no question mark at all, and all the query values stay as they
    // were. A text that ends in the question mark gives an empty query and goes on, which resets
    // the values below.
    if (query === undefined) {
      Logger.getMe().fatal('LoginInfo::parseInfo() 获取到的url并未携带参数');
      return;
    }
    const values = new URLVariables(query);
    const text = (name: string) => values[name] ?? '';
    // Only the text '1' counts as yes; 'true' or a missing parameter is no.
    const isOne = (name: string) => values[name] === '1';
    // Reads the leading decimal digits, so '12ab' gives 12. A missing, empty or non-numeric value
    // gives NaN, which replaces the initial value of the field.
    const whole = (name: string) => Number.parseInt(text(name), 10);
    LoginInfo.appKey = text(LoginInfo.PARAM_APP_KEY);
    LoginInfo.qid = text(LoginInfo.PARAM_QID);
    LoginInfo.account = text(LoginInfo.PARAM_ACCOUNT);
    LoginInfo.rechargeOSType = whole(LoginInfo.PARAM_RECHARGE_OS_TYPE);
    LoginInfo.time = text(LoginInfo.PARAM_TIME);
    LoginInfo.sign = text(LoginInfo.PARAM_SIGN);
    LoginInfo.verify = whole(LoginInfo.PARAM_VERIFY);
    LoginInfo.platform = text(LoginInfo.PARAM_PLATFORM);
    LoginInfo.ext = text(LoginInfo.PARAM_EXT);
    LoginInfo.client = text(LoginInfo.PARAM_CLIENT);
    LoginInfo.test = isOne(LoginInfo.PARAM_TEST);
    LoginInfo.clientIP = text(LoginInfo.PARAM_CLIENT_IP);
    LoginInfo.pfSign = text(LoginInfo.PARAM_PF_SIGN);
    // An empty parameter is treated like a missing one: both give '0', which then stands in the
    // check text and the login token. The sub-channel below follows the same rule, whereas channel
    // may be empty.
    LoginInfo.appID = text(LoginInfo.PARAM_APP_ID) || '0';
    LoginInfo.channel = text(LoginInfo.PARAM_CHANNEL);
    LoginInfo.sub_channel = text(LoginInfo.PARAM_SUB_CHANNEL) || '0';
    LoginInfo.followed = isOne(LoginInfo.PARAM_FOLLOWED);
    LoginInfo.showFollow = isOne(LoginInfo.PARAM_SHOW_FOLLOW);
    LoginInfo.showShare = isOne(LoginInfo.PARAM_SHOW_SHARE);
    LoginInfo.showFavor = isOne(LoginInfo.PARAM_SHOW_FAVOR);
    LoginInfo.favorAdded = isOne(LoginInfo.PARAM_FAVOR_ADDED);
    LoginInfo.inviter = text(LoginInfo.PARAM_INVITER);
    LoginInfo.inviterSid = text(LoginInfo.PARAM_INVITER_SID);
    LoginInfo.gameURL = text(LoginInfo.PARAM_GAME_URL);
    // Present but empty gives 0, while an absent parameter gives NaN. NaN equals no number, itself
    // included, so the absent case can only be found with Number.isNaN.
    LoginInfo.giftID =
      values[LoginInfo.PARAM_PF_GIFT_ID] === '' ? 0 : whole(LoginInfo.PARAM_PF_GIFT_ID);
  }

  /** The chosen server. */
  static get srvCfg(): ServerRecord | null {
    return LoginInfo.chosen;
  }

  static set srvCfg(record: ServerRecord | null) {
    LoginInfo.chosen = record;
    // Null clears the record alone. Zone, srvName and server keep the values of the last server,
    // and sid goes on naming its zone.
    if (!record) return;
    LoginInfo.zone = record.id;
    // Worked out once, at the choice; a later change within the record does not reach srvName.
    LoginInfo.srvName = serverName(record);
    LoginInfo.server = record.server;
  }

  /** The zone to log in to. */
  static get sid(): number {
    // A typed zone wins over the chosen one: 3 typed and 7 chosen gives 3, and 0 typed gives 7.
    return LoginInfo.debugSrvID || LoginInfo.zone;
  }

  /** The account name that the servers know. */
  static get qidWithOS(): string {
    // Only the exact text 'true' switches the prefix on. With mpf 1 and qid 'abc' the name is then
    // '1_abc', otherwise 'abc'.
    const withOS = Framework.getInstance().getProperty('system.uidWithOS') === 'true';
    return withOS ? `${LoginInfo.mpf}_${LoginInfo.qid}` : LoginInfo.qid;
  }

  /** The text by which the login server checks the page's values. */
  static get checkText(): string {
    const { appID, client, verify, time, qid, ext } = LoginInfo;
    // The parts follow each other without a separator, and their order is part of the text. With
    // appID '7', client 'a', verify 1, time '100', qid 't1' and an empty ext the result is
    // '7a1100t1'. The qid goes in without the device prefix.
    return [appID, client, verify, time, qid, ext].join('');
  }

  /** Base of the web API. */
  static get cp_pfAPIHost(): string {
    return Framework.getInstance().getText('system.cp_pfAPIHost');
  }

  static get commentURL(): string {
    return Framework.getInstance().getText('system.commentURL');
  }

  /**
   * Not to be confused with srvName, which differs only in the case of its first letter. This one
   * is put together at each read, for example 'x7 云海' from pf 'x', id 7 and that name, and is
   * empty without a chosen server.
   */
  static get SrvName(): string {
    const { chosen } = LoginInfo;
    return chosen ? `${chosen.pf}${chosen.id} ${chosen.name}` : '';
  }
}
