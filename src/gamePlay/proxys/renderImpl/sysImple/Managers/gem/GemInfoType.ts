/** `opttype` of the gem dungeon request "13.15". */
export class GemInfoType {
  /** `param1` is the stage index. */
  static readonly FIGHT = 0;
  static readonly REQ_DAILYRWD = 1;

  /** `param1` is the star count. */
  static readonly REQ_STARRWD = 2;

  /** `param1` is the chapter index. */
  static readonly REQ_CHAPTERRWD = 3;
}
