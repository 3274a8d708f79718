/** Currencies by the numbering of some cost cells. */
const wealthTypes = [0, 3, 5, 15, 9, 5, 999, 11, 7, 23, -1, -1, -1, 20, -1];

const items: { readonly [id: number]: number | undefined } = { 1: 701001, 2: 701002, 4: 701003 };

/** A second numbering of the currencies; the names do not say what the numbers stand for. */
export class NewWealthType {
  /** The number of the currency in `WealthType`; none from 15 on. */
  static getWealth(s: number): number | undefined {
    return wealthTypes[s];
  }

  static getCurrencyId(moneyType: number): number {
    return items[moneyType] ?? 0;
  }
}
