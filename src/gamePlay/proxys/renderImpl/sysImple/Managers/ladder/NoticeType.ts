/** `querytype` of the ladder request "31.20". */
export class NoticeType {
  static readonly REQ_UI = 0;

  /** `parm1` is the rival's rank, `parm2` the robot id, `parm3` the owned id. */
  static readonly REQ_CHA = 1;
  static readonly REQ_RIVAL = 2;
  static readonly BUY_TIME = 3;

  /** `parm3` is the player's owned id. */
  static readonly REQ_VOTE = 4;

  /** Rank that counts for an unranked player; the ladder replaces it from its settings. */
  static MIN_RANK = 500;
}
