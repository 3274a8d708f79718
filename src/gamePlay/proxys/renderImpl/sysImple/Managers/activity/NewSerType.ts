/** Which page shows an event. */
export class NewSerType {
  /** Coins of the idle adventure: what they give, and the shop that takes them. */
  static readonly AFK_RWD = 2;
  static readonly AFK_SHOP = 3;
  static readonly SUPER_CHARGE = 4;

  /** Heroes to pick from; only the second kind has a page. */
  static readonly CARD_TABLE_1 = 13;
  static readonly CARD_TABLE_2 = 14;
  static readonly CARD_TABLE_3 = 15;
  static readonly POINT_GOLD = 16;
  static readonly POINT_GOLD_RANK = 17;
  static readonly LOOP_ADVENTURE = 21;
  static readonly LOOP_ADVENTURE_RANK = 22;
  static readonly LOOP_QUICK = 23;
  static readonly LOOP_QUICK_RANK = 24;
  static readonly LOOP_TAKEAWAY = 25;
  static readonly LOOP_TAKEAWAY_RANK = 26;
  static readonly LOOP_EXPEDITION = 27;
}
