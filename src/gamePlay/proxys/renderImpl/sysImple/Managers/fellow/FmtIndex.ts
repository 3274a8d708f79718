const nameRes = [
  'shiling.png',
  'chushen.png',
  'zhujue.png',
  'shike.png',
  'chuniang.png',
  'shishen.png',
];

/** The kinds of heroes by their places in the party views. */
export class FmtIndex {
  static readonly SOR = 0;
  static readonly WAR = 1;
  static readonly MAIN_ROLE = 2;
  static readonly TANK = 3;
  static readonly PRIEST = 4;
  static readonly SIN = 5;
  static readonly MAX_NUM = 6;

  static readonly troopsArr: readonly number[] = [2, 1, 0, 4, 3, 5];

  /** The name plate of a kind, a picture of the base UI. */
  static getNameRes(index: number): string {
    return nameRes[index] ?? '';
  }
}
