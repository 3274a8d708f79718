/** What VIP levels give more of. */
export class PrivilegeType {
  /**
   * The ids run from 1 to 9 without a gap and must stay distinct, so 0 names no privilege.
   */
  static readonly CIRCLE_TIME = 1;
  static readonly PRACTICE_BUYTIME = 2;
  static readonly DONATE = 3;
  static readonly REDPACKET = 4;
  static readonly DAILY_INS = 5;
  static readonly ALL_PLAYER = 6;
  static readonly QUICK_BATTLE = 7;
  static readonly DIVINE = 8;
  static readonly MYTH_SHOP_PAY_T = 9;
}
