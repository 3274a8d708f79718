/** Results of requests of the tier season ladder. */
export class KRRetType {
  static readonly NONE = 0;
  static readonly MATCHING = 3;
  static readonly MATCH_SUCC = 4;
  static readonly MORE_MATCH = 6;
  static readonly NO_MORE_BUY = 7;
  static readonly RES = 8;
  static readonly BUY_SUCC = 9;
  static readonly BUY_VIP = 10;
  static readonly FIRST = 11;
  static readonly FIRST_SUCC = 12;
}
