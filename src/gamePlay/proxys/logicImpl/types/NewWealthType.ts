import { WealthType } from './WealthType';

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

  /** The item that stands for coins, ingots or experience; 0 for the others. */
  static getCurrencyId(moneyType: number): number {
    const wealth = withItems[moneyType];
    return wealth ? WealthType.getCurrencyID(wealth) : 0;
  }
}

const wealthTypes = [
  WealthType.ALL,
  WealthType.GOLD,
  WealthType.YB,
  WealthType.EXPERIENCE,
  WealthType.FRIEND_POINT,
  WealthType.YB,
  WealthType.CONTRIBUTE,
  WealthType.JJ_POINTS,
  WealthType.HERO_EXP,
  WealthType.ORDER_ENERGY,
  -1,
  -1,
  -1,
  WealthType.PREST,
  -1,
];

const withItems: { readonly [type: number]: number | undefined } = {
  [NewWealthType.GOLD]: WealthType.GOLD,
  [NewWealthType.YB]: WealthType.YB,
  [NewWealthType.EXP]: WealthType.CUR_EXP,
};
