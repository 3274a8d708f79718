/** Currencies by the numbering of some cost cells. */
const wealthTypes = [0, 3, 5, 15, 9, 5, 999, 11, 7, 23, -1, -1, -1, 20, -1];

const items: { readonly [id: number]: number | undefined } = { 1: 701001, 2: 701002, 4: 701003 };

/** A second numbering of the currencies; the names do not say what the numbers stand for. */
export class NewWealthType {
  static readonly GOLD = 1;
  static readonly YB = 2;
  static readonly NEIGONG = 3;
  static readonly EXP = 4;
  static readonly WINGITEM = 5;
  static readonly BINDYB = 7;
  static readonly WEIWANG = 8;
  static readonly XIUWEI = 9;
  static readonly REPUTATION = 10;
  static readonly BLOOD = 11;
  static readonly SHIELD = 12;
  static readonly PREST = 13;
  static readonly MIANJIA = 14;
  static readonly WINGSTONE = 15;
  static readonly JUEWEI_EXP = 16;
  static readonly TUJIAN = 17;
  static readonly ARCANEDIRT = 18;
  static readonly MAX = 100;

  /** The number of the currency in `WealthType`; none from 15 on. */
  static getWealth(s: number): number | undefined {
    return wealthTypes[s];
  }

  static getCurrencyId(moneyType: number): number {
    return items[moneyType] ?? 0;
  }
}
