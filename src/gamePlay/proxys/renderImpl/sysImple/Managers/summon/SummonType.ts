/** The kinds of summons. Boxes with a key have kinds of their own, which stand in the table. */
export class SummonType {
  static readonly INTEGRAL = 0;
  static readonly FRIENDSHIP = 1;
  static readonly BASE = 2;
  static readonly ADVANCE = 3;

  static readonly WISH_FIRE = 13;

  static readonly BOUND_YANG = 23;

  /** The heroes of an event. */
  static readonly CARD_TABLE = 29;
}
