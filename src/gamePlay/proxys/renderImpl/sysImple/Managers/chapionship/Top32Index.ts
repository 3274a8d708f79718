/** The fights in a group of the last 32: four, then two between their winners, then the last one. */
export class Top32Index {
  static readonly TOP_32_F1 = 1;
  static readonly TOP_32_F2 = 2;
  static readonly TOP_32_F3 = 3;
  static readonly TOP_32_F4 = 4;
  static readonly TOP_32_F5 = 5;
  static readonly TOP_32_F6 = 6;
  static readonly TOP_32_F7 = 7;
}
