/** Positions of items, as the item messages name them. */
export class BagType {
  static readonly EQUIP = 1;
  static readonly VAULT = 2;
  static readonly BACKPACK = 3;
  static readonly TREASURE = 99;
}
