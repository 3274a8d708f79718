/** Shop kinds of the shop window. */
export class ShopType {
  static readonly ITEM = 0;
  static readonly SKIN = 3;
}
