/** What "16.24" asks for. */
export class PracticeType {
  static readonly PRACTICE_UI = 0;
  static readonly PRACTICE_CHA_REQ = 1;
  /** The records of a floor. */
  static readonly FLOOR_INFO = 2;
  static readonly RET_BUY_TIME = 3;
  static readonly REQ_WIPE = 4;
  static readonly REQ_RWD = 5;
}
