/** Names of the notices of the login bundle. */
export class LoginNotice {
  static readonly RESETLOGIN = 'RestLogin';
  static readonly DC_LOGIN = 'DC_Login';
  static readonly KEY = 'LoginLeader';
  static readonly SEND_SESSION_TO_NC = 'sendSessionToServer';
  static readonly TRY_CONNECT_SERVER = 'tryConnectServer';
  static readonly LOGIN_SERVER_CHANGE = '2.10x';
  static readonly LOGIN_DELETE_AVATAR_BACK = 'cpp_0x012f';
  static readonly PRE_LOADING_OK = 'preLoadingOK';
  static readonly FEATURES_READY = 'featuresReady';
}
