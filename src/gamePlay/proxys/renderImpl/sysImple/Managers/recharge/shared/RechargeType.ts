/** Kinds of goods that are sold for money. */
export class RechargeType {
  /** Nothing but ingots. */
  static readonly RECHARGE = 1;
  static readonly MONTHCARD_L = 2;
  static readonly MONTHCARD_S = 3;
}
