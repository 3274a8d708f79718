/** Settlement kind of a battle instance (column "结算类型"), passed on in "7.12". */
export class CombatType {
  static readonly NORMAL = 0;
  static readonly QUICK = 1;
  static readonly ELITE = 2;
  static readonly ROUND = 3;
  static readonly STEP = 4;
  static readonly NOOB = 5;
}
