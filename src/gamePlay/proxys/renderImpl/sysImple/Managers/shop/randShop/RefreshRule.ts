/** What draws the goods of a random shop anew: the bits of its `resetType`. */
export class RefreshRule {
  /** At midnight. */
  static readonly REF_DAY = 1;
  /** By the player, for an item. */
  static readonly REF_ITEM = 2;
  /** The same for a currency. */
  static readonly REF_COIN = 4;
  /** On Mondays. */
  static readonly REF_WEEK = 8;
  /** Every thirty days. */
  static readonly REF_MONTH = 16;
  /** By the player, for nothing; these refreshes come back over time. */
  static readonly REF_FREE = 32;

  /** Any of them gives the player a button. */
  static readonly ShowReset = 38;

  /** Any of them shows how long the goods stay. */
  static readonly ShowTime = 25;
}
