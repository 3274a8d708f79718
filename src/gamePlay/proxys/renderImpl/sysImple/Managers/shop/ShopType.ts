/** Shop kinds of the shop window. */
export class ShopType {
  static readonly ITEM = 0;
  static readonly POINT = 1;
  static readonly SKILL = 2;
  static readonly SKIN = 3;
  static readonly GEM = 4;

  /** The number of kinds. */
  static readonly MAX = 5;
}
