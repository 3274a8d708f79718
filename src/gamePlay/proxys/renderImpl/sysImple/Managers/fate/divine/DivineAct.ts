/** `opttype` of the divination request "3.65". */
export class DivineAct {
  static readonly DIVINE = 0;

  /** Raises the luck at the position given as `param`. */
  static readonly GET_LUCK = 1;

  /** Moves the fates at `itempos` to the fate bag. */
  static readonly GET_BACK = 2;

  /** Sells the fates at `itempos`. */
  static readonly SELL = 3;
}
