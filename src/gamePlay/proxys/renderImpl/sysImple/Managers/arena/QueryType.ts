/** `querytype` of the arena request "16.6". */
export class QueryType {
  static readonly REQ_UI_INFO = 0;
  static readonly REQ_RANK_INFO = 1;

  /** Needs `name`, `parm1` and `onlyid` of the rival. */
  static readonly REQ_FIGHT = 2;

  /** `parm1` is the id of the reward row. */
  static readonly REQ_BOX_RWD = 3;
  static readonly REQ_LOG = 4;

  /** `onlyid` names the player or the robot. */
  static readonly REQ_WORSHIP = 5;
}
