import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { ModelRoot } from '#src/gamePlay/proxys/logicImpl/materias/ModelRoot';
import { NewWealthType } from '#src/gamePlay/proxys/logicImpl/types/NewWealthType';
import { doors } from '../../doors';
import { openManager } from '../../openManager';
import { SysRef } from '../../SysRef';
import type { CoinInfo } from '../Others/tpl/CoinTpl';

type ById = { readonly [id: number]: number | undefined };

/** Where the table has no row: the wealth values of the currencies, and the way back. */
const wealthTypes: ById = {
  1: 3,
  2: 5,
  6: 999,
  8: 7,
  12: 15,
  13: 20,
  15: 21,
  16: 22,
  17: 23,
  20: 26,
  21: 27,
  22: 28,
};
const coinTypes: ById = { 3: 1, 5: 2, 7: 8, 15: 12, 23: 17 };

/** Items whose ways to get lead to the currencies that the table gives no item. */
const wayItems: ById = {
  4: 701004,
  6: 701005,
  7: 701007,
  8: 701013,
  9: 701008,
  11: 701010,
  12: 701011,
  13: 701012,
  14: 701014,
  15: 701017,
  16: 701018,
  17: 701009,
  23: 701025,
  26: 701031,
};

/** The currencies as prices, costs and counters number them. */
export class CoinType {
  static readonly VALID = 0;
  static readonly GOLD = 1;
  static readonly YB = 2;
  static readonly EXP = 3;
  static readonly SHIP_POINT = 4;
  static readonly KING_YB = 5;
  static readonly CLAN_CONTRI = 6;
  static readonly JJ_POINT = 7;
  static readonly CARD_EXP = 8;
  static readonly HERO_EXPD_POINT = 9;
  static readonly RECRUIT_POINT = 10;
  static readonly FELLOW_SPIRIT = 11;
  /** 阅历; the experience is `EXP`. */
  static readonly EXPERIENCE = 12;
  static readonly PREST = 13;
  static readonly LADDER = 14;
  static readonly DOMAIN = 15;
  static readonly CARD_SOUL = 16;
  static readonly ENERGY = 17;
  static readonly DAILY_SCORE = 18;
  static readonly WAR_SCORE = 19;
  static readonly AFK_COIN1 = 20;
  static readonly AFK_COIN2 = 21;
  static readonly AFK_COIN3 = 22;
  static readonly WISH_POINT = 23;
  static readonly KR_POINT = 24;
  static readonly KR_RANK = 25;
  static readonly TURNTABLE = 26;

  static getCoinName(type: number): string {
    return rowOf(type)?.name ?? '';
  }

  /** The item that stands for the currency, 0 for none. */
  static getCoinItem(type: number): number {
    return rowOf(type)?.item ?? 0;
  }

  /** File name of the currency's icon. */
  static getCoinResId(type: number): string | undefined {
    const row = rowOf(type);
    const item = row && TplTable.getTbl(TplType.ITEM).getTplInfo(row.item);
    return item ? `${item.icon}.png` : undefined;
  }

  static getCoinIcon(type: number): string {
    const file = CoinType.getCoinResId(type);
    return file ? ResLoader.getFullResUrl('icon', file) : '';
  }

  /** The value of the player's wealth that holds the currency. */
  static getWealthTypeByType(type: number): number {
    return rowOf(type)?.wealth ?? wealthTypes[type] ?? 0;
  }

  static getTypeByWealthType(wealthType: number): number {
    const [row] = TplTable.getTbl(TplType.COIN).getTplUnits({ wealth: wealthType });
    return row?.id ?? coinTypes[wealthType] ?? 0;
  }

  /** The currency that prices of levels name by its number in `NewWealthType`. */
  static getTypeByNewWealthType(type: number): number {
    const wealth = NewWealthType.getWealth(type);
    return wealth ? CoinType.getTypeByWealthType(wealth) : CoinType.VALID;
  }

  /** How much the player has. */
  static getCoinNum(type: number): number {
    const amount =
      type === CoinType.CLAN_CONTRI
        ? (doors.clanContribution?.() ?? -1)
        : ModelRoot.data.wealth.getNumByType(CoinType.getWealthTypeByType(type));
    return Math.max(amount, 0);
  }

  /** Opens the place to get more. */
  static getCoinWay(type: number): void {
    if (type === CoinType.GOLD) {
      openManager(SysRef.goldManager);
    } else if (type === CoinType.YB) {
      openManager(SysRef.rechargeManager);
    } else {
      const item = CoinType.getCoinItem(type) || wayItems[type];
      if (item) doors.showWaysToGet?.(item);
    }
  }
}

function rowOf(type: number): CoinInfo | null {
  return TplTable.getTbl(TplType.COIN).getTplInfo(type);
}
