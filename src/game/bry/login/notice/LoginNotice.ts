import { NCNotice } from '#src/game/bry/netconnection/notice/NCNotice';

/** Names of the notices of the login bundle. */
export class LoginNotice {
  static readonly RESETLOGIN = 'RestLogin';
  static readonly DC_LOGIN = 'DC_Login';
  static readonly KEY = 'LoginLeader';
  static readonly SEND_SESSION_TO_NC = NCNotice.SEND_SESSION_TO_SERVER;
  static readonly TRY_CONNECT_SERVER = NCNotice.CLICENT_TRY_CONNECT;
  static readonly LOGIN_SERVER_CHANGE = '2.10x';
  static readonly LOGIN_DELETE_AVATAR_BACK = 'cpp_0x012f';
  static readonly PRE_LOADING_OK = 'preLoadingOK';
  /** All that the home screen needs has loaded. */
  static readonly BASE_LOADING_OK = 'baseLoadingOk';
  static readonly FEATURES_READY = 'featuresReady';
}
