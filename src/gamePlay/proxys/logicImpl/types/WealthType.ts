/*
 * Numbers the values of the wealth record and leads to them from the resource kinds of table
 * cells. A kind becomes a currency first, and the currency then leads to an item row, a name or a
 * picture. An unknown kind travels on as -1, for which each later step has its own fallback. The
 * lookup tables stand below the class because their keys are its constants; the methods read them
 * only when called.
 */
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';

/**
 * The `undefined` makes callers provide for a number that has no entry.
 */
type ById<T> = { readonly [id: number]: T | undefined };

/** The values that the player's wealth record holds: currencies, points and counters. */
export class WealthType {
  static readonly ALL = 0;
  static readonly CUR_EXP = 1;
  static readonly MAX_EXP = 2;
  static readonly GOLD = 3;
  static readonly VAULT_GOLD = 4;
  static readonly YB = 5;
  static readonly LEVEL = 6;
  static readonly HERO_EXP = 7;
  static readonly FMT_ACTIVE_STATE = 8;
  static readonly FRIEND_POINT = 9;
  static readonly HERO_EXPD_POINT = 10;
  static readonly JJ_POINTS = 11;
  static readonly LADDER_SCORE = 12;
  static readonly FELLOW_SPIRIT = 13;
  /** 阅历; the experience is `CUR_EXP`. */
  static readonly EXPERIENCE = 15;
  static readonly FUND_CHAP = 16;
  static readonly FUND_WING = 17;
  static readonly FUND_BEAM = 18;
  static readonly RUNE_SCORE = 19;
  static readonly PREST = 20;
  static readonly DOMAIN = 21;
  static readonly CARD_SOUL = 22;
  static readonly ORDER_ENERGY = 23;
  static readonly DAILY_SCORE = 24;
  static readonly WAR_SROCE = 25;
  static readonly AFK_COIN1 = 26;
  static readonly AFK_COIN2 = 27;
  static readonly AFK_COIN3 = 28;
  static readonly VIDEO_LIKE = 29;
  static readonly WISH_POINT = 30;
  static readonly KR_POINT = 31;
  static readonly KR_RANK = 32;
  static readonly TURNTABLE = 33;
  static readonly YZ_POINTS = 997;
  static readonly FATE_EXP = 998;
  static readonly CONTRIBUTE = 999;
  static readonly TH_CREDIT = 100002;

  /** The currency of a resource kind, -1 for none. */
  static getTypeByBaseInfo(baseT1: number, _baseT2 = -1): number {
    return kinds[baseT1] ?? -1;
  }

  /** The item that stands for the currency. */
  static getCurrencyID(moneyType: number): number {
    // Without an entry the currency is its own item id: `TH_CREDIT` gives 100002, and -1 stays -1.
    return items[moneyType] ?? moneyType;
  }

  /**
   * Kind 1 becomes `GOLD`, which is 3, and then item 701001; kind 4 has no currency and gives -1.
   */
  static getCurrencyIDByBaseInfo(baseT1: number, baseT2 = -1): number {
    return WealthType.getCurrencyID(WealthType.getTypeByBaseInfo(baseT1, baseT2));
  }

  /**
   * Takes a resource kind, not a value of this class: 2 leads through `YB` to the name of item
   * 701002, whereas 5, which is `YB` itself, is an unknown kind here. An id without a row gives
   * the fallback text.
   */
  static getCurNameBySrvType(srvType: number): string {
    const id = WealthType.getCurrencyIDByBaseInfo(srvType);
    return TplTable.getTbl(TplType.ITEM).findTplInfo(id)?.name ?? '未处理货币';
  }

  static getTypeIcon(type: number): string | undefined {
    const icon = icons[type];
    // A currency without a picture gives undefined, and no address is built for it.
    return icon && ResLoader.getFullResUrl('uiACBase', icon);
  }

  /**
   * Kind 6 leads through `CONTRIBUTE` to the address of `gongxun.png`; an unknown kind gives
   * undefined.
   */
  static getIconByBaseInfo(baseT1: number, baseT2 = -1): string | undefined {
    return WealthType.getTypeIcon(WealthType.getTypeByBaseInfo(baseT1, baseT2));
  }

  /**
   * Gives the bare file name, where `getTypeIcon` gives a full address.
   */
  static getResID(type: number): string | undefined {
    return iconIds[type];
  }
}

/** Currencies of the resource kinds that table cells put before an amount. */
const kinds: ById<number> = { 1: WealthType.GOLD, 2: WealthType.YB, 6: WealthType.CONTRIBUTE };

/** Rows of the item table that stand for currencies; the others are their own. */
const items: ById<number> = {
  [WealthType.CUR_EXP]: 701003,
  [WealthType.GOLD]: 701001,
  [WealthType.YB]: 701002,
  [WealthType.HERO_EXP]: 701013,
  [WealthType.DOMAIN]: 701017,
  [WealthType.CONTRIBUTE]: 701005,
};

/**
 * Fewer entries than `items`: `CUR_EXP` and `DOMAIN` have an item but no picture here.
 */
const icons: ById<string> = {
  [WealthType.GOLD]: 'jinbi.png',
  [WealthType.YB]: 'yuanbao.png',
  [WealthType.HERO_EXP]: 'shengjidan.png',
  [WealthType.CONTRIBUTE]: 'gongxun.png',
};

/**
 * Has the same keys as `icons` but other files, so a currency added to one table is not found
 * through the other.
 */
const iconIds: ById<string> = {
  [WealthType.GOLD]: '41122.png',
  [WealthType.YB]: '41123.png',
  [WealthType.HERO_EXP]: '41057.png',
  [WealthType.CONTRIBUTE]: 'icon_banggong.png',
};
