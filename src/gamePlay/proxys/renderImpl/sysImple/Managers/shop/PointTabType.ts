/** The tabs of the points shop, as the column "积分子标签" of its goods has them. */
export class PointTabType {
  static readonly EXPEDITION = 1;
  static readonly CONTEST = 2;
  static readonly CURIOS = 3;
  static readonly CLAN = 4;
  static readonly WHEEL = 7;
  static readonly TIERS = 8;
  static readonly FORTUNE = 9;
  static readonly WISH = 10;
}
