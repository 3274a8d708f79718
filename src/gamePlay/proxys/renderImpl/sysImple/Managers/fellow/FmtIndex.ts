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
  /** The name plate of a kind, a picture of the base UI. */
  static getNameRes(index: number): string {
    return nameRes[index] ?? '';
  }
}
