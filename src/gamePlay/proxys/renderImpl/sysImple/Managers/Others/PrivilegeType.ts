/** What VIP levels give more of. */
export class PrivilegeType {
  static readonly PRACTICE_BUYTIME = 2;
  static readonly DONATE = 3;
  static readonly DAILY_INS = 5;
  static readonly QUICK_BATTLE = 7;
  static readonly DIVINE = 8;
  static readonly MYTH_SHOP_PAY_T = 9;
}
