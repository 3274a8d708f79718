/*
 * Gives the codes of the login messages as constants, two of them made by message() from a code
 * and a name.
 */
import { message } from '#src/game/bry/netconnection/business/message';

/** Codes of the login messages. */
export class LoginCmd {
  static readonly REQ_PRE_LOGIN = '1.1';
  static readonly RET_PRE_LOGIN = '1.2';
  static readonly RET_LOGIN = '1.3';
  static readonly REQ_RELOGIN = '1.4';
  static readonly RET_RELOGIN = '1.5';
  static readonly REQ_SELECT_ROLE = '1.6';
  static readonly RET_SELECT_ROLE = '1.7';
  static readonly UPDATE_TOKEN = '1.8';
  static readonly REQ_CREATE_ROLE = '1.9';
  /**
   * Codes are texts and must not be turned into numbers: '1.1' and '1.10' are different messages
   * but the same number.
   */
  static readonly RET_CREATE_ROLE = message('1.10', 'stCreatePlayerCmdRet');
  static readonly UPDATE_ROLE_LIST = '1.13';
  static readonly REQ_LOGIN = '1.14';
  static readonly TIP_ACCOUNT_FREEZE = '1.15';
  static readonly INFO_LOGIN_ELSEWHERE = message('1.16', 'stNoticeLoginOther');
}
