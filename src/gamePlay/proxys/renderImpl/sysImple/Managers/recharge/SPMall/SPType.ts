/** Privilege kinds of the privilege mall (column "激活特权"). */
export class SPType {
  /** Extra free quick battles. */
  static readonly QUICK_TIME = 0;
  static readonly ORDER_ORANGE = 1;
  static readonly ORDER_RED = 2;
  static readonly ORDER_FREE = 3;
  static readonly SKIN_BATTLE = 4;

  /** Extra paid quick battles. */
  static readonly QUICK_FIGHT_PAY_TIME = 5;
}
