import { RankRewardCmd } from '../rank/RankRewardCmd';

/** The codes of `RankRewardCmd` as the welfare pages name them, whichever way each goes. */
export class RewardCmd {
  static readonly MSG_RWD_INFO = RankRewardCmd.REQ_CHARTACH_QUERY;
  static readonly REQ_GET_RWD = RankRewardCmd.RET_CHARTACH_SIMPLE;
  static readonly RET_GET_RWD = RankRewardCmd.RET_CHARTACH_SINGLE;

  /** Not in use. */
  static readonly REQ_GET_SIGNIN_RECHARGE = '28.58';
}
