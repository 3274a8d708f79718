/** What the gem bag is opened to choose. */
export class BagOperType {
  static readonly UP_GEM = 0;
  static readonly UP_MAT = 1;
  static readonly REFINE = 2;
}
