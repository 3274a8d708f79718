/** The kinds of summons. Boxes with a key have kinds of their own, which stand in the table. */
export class SummonType {
  static readonly INTEGRAL = 0;
  static readonly FRIENDSHIP = 1;
  static readonly BASE = 2;
  static readonly ADVANCE = 3;

  static readonly WISH_FIRE = 13;
  static readonly WISH_WATER = 14;
  static readonly WISH_WIND = 15;
  static readonly WISH_THUNDER = 16;
  static readonly WISH_YINYANG = 17;

  static readonly BOUND_FIRE = 18;
  static readonly BOUND_WATER = 19;
  static readonly BOUND_WIND = 20;
  static readonly BOUND_THUNDER = 21;
  static readonly BOUND_YIN = 22;
  static readonly BOUND_YANG = 23;

  /** The heroes of an event. */
  static readonly CARD_TABLE = 29;

  /** What asks for them, by the hero whom the player prefers: all have one progress, and one kind of results. */
  static readonly CARD_TABLES: readonly number[] = [SummonType.CARD_TABLE, 30, 31];
}
