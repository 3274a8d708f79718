/** Kinds of goods that are sold for money. */
export class RechargeType {
  /** Nothing but ingots. */
  static readonly RECHARGE = 1;
  static readonly MONTHCARD_L = 2;
  static readonly MONTHCARD_S = 3;
  static readonly CLAN_RED_BAG = 5;
  static readonly HIT_GIFT = 18;
  static readonly OPT_BOX = 20;
}
