import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';

/** `querytype` of the ladder request "31.20". */
export class NoticeType {
  static readonly REQ_UI = 0;

  /** `parm1` is the rival's place, `parm2` a robot's id, `parm3` a player's. */
  static readonly REQ_CHA = 1;
  static readonly REQ_RIVAL = 2;
  static readonly BUY_TIME = 3;

  /** `parm3` is the player's id. */
  static readonly REQ_VOTE = 4;

  /** The place that counts for whoever is not on the ladder; 500 where the table names none. */
  static get MIN_RANK(): number {
    return constantOf(203) || 500;
  }
}
