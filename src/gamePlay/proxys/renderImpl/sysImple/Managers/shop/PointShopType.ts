/** Kinds of point shops. `CLAN` and `RANK` share a value. */
export class PointShopType {
  static readonly MARCH = 0;
  static readonly MATCH = 1;
  static readonly SKILL = 3;
  static readonly CLAN = 4;
  static readonly RANK = 4;
}
