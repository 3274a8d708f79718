/** Currencies by the numbering of some cost cells. */
const wealthTypes = [0, 3, 5, 15, 9, 5, 999, 11, 7, 23, -1, -1, -1, 20, -1];

/** A second numbering of the currencies; the names do not say what the numbers stand for. */
export class NewWealthType {
  /** The number of the currency in `WealthType`; none from 15 on. */
  static getWealth(s: number): number | undefined {
    return wealthTypes[s];
  }
}
