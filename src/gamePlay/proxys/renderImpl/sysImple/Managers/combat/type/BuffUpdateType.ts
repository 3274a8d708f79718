/** `changetype` of a status change in a battle record. */
export class BuffUpdateType {
  static readonly UPDATE = 0;
  static readonly ADD = 1;

  /** Its time ran out; the ending is shown. */
  static readonly EXPIRED = 2;

  /** Removed early, without its ending. */
  static readonly DELETE = 3;

  /** Its stack count changed. */
  static readonly MERGE = 4;
}
