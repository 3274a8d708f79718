/** Message codes of the season pass. */
export class RewardCmd {
  static readonly MSG_INFO = '13.39';
  static readonly REQ_RWD = '13.38';

  /** Resource values, which the activity frame takes too. */
  static readonly MSG_RES = '13.40';
}
