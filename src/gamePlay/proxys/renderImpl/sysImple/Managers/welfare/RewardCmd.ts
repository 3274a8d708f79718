/** Message codes of the rank achievements, as the welfare pages name them. */
export class RewardCmd {
  /** A request, despite its name: queries the achievements or claims a reward. */
  static readonly MSG_RWD_INFO = '28.1';

  /** Pushed by the server: the achievements in brief. */
  static readonly REQ_GET_RWD = '28.2';

  /** One achievement in detail. */
  static readonly RET_GET_RWD = '28.3';

  /** Not in use. */
  static readonly REQ_GET_SIGNIN_RECHARGE = '28.58';
}
