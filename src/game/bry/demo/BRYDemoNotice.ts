/**
 * Names the notice on which BRYDemo starts the login.
 */
export class BRYDemoNotice {
  static readonly START_LOGIN = 'startLogin';
}
