/** Shop kind `nType` of "4.38". */
export class MythShopType {
  /** The dreamland's shops. */
  static readonly FOOD_RIFT = 1;
  static readonly MYTH_SHOP = 2;
}
