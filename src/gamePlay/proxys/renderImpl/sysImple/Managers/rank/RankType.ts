const medals = ['mark_1st.png', 'mark_2nd.png', 'mark_3rd.png'];

/** The kinds of rankings as the server numbers them, and what all rank lists share. */
export class RankType {
  static readonly CP = 1;
  static readonly LEVEL = 2;
  static readonly RECHARGE = 3;
  static readonly ENDLESS = 4;
  static readonly STAGE = 6;
  static readonly FIRE = 7;
  static readonly WATER = 8;
  static readonly WIND = 9;
  static readonly THUNDER = 10;
  static readonly YIN = 11;
  static readonly YANG = 12;

  /** What events count. */
  static readonly POING_GOLD = 13;
  static readonly OA_LOOP_ADVENTURE = 14;
  static readonly OA_LOOP_QUICK = 15;
  static readonly OA_LOOP_TAKEAWAY = 16;
  static readonly OA_LOOP_EXPEDITION = 17;

  static readonly PRACTICE = 18;
  static readonly SUMMON = 19;
  static readonly FELLOW_LEV = 20;
  static readonly WING = 21;
  static readonly FATE = 22;
  static readonly COOK = 23;

  /** Floors of the dreamland. */
  static readonly FOOD_RIFT = 24;
  static readonly TOWER = 999;
  static readonly ARENA = 1000;

  /** The medal of the first three ranks, a picture of the base UI; others have none. */
  static getRankIcon(rank: number): string {
    return medals[rank - 1] ?? '';
  }

  static getUnit(kind: number): string {
    return units[kind] ?? '';
  }
}

/** What stands after the values of a ranking. */
const units: { readonly [kind: number]: string | undefined } = {
  [RankType.LEVEL]: '级',
  [RankType.ENDLESS]: '层',
  [RankType.STAGE]: '关',
  [RankType.FOOD_RIFT]: '层',
  [RankType.ARENA]: '积分',
};
