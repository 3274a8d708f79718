/** What a red dot is known by. */
export type RDId = number | string;

/**
 * Ids of the red dots. Most are a feature's id times 100 or 1000, plus a number for its parts; a new
 * one is a word, which none of them meets. Each hero has a dot of its own, named by `ofHero`.
 */
export class RDType {
  /**
   * Shares its id with `COMBAT_RIFT`, so `RDBinder` holds one entry for both: raising either name
   * shows the images bound to the other too. As 0 is a real id, a check for a missing one must
   * compare with null, because a plain truth test would drop this dot.
   */
  static readonly FOOD_RIFT_KILLING_RWD = 0;
  static readonly COMBAT_RIFT = 0;
  static readonly BAG = 1;
  static readonly CARD = 2;
  static readonly RECHARGE = 3;
  static readonly CARD_PALACE = 5;
  static readonly RELIC = 7;
  static readonly FRIEND = 8;
  static readonly CHAT = 9;
  static readonly FATE = 10;
  static readonly RIFT = 11;

  /**
   * `RDBinder` derives nothing from the numbers: raising `CLAN_APPLY` at 101 leaves `CLAN` at 100
   * down, unless a sender raises that one as well.
   */
  static readonly CLAN = 100;
  static readonly CLAN_APPLY = 101;
  static readonly CLAN_SKILL = 102;
  static readonly CLAN_BOSS = 103;
  static readonly CLAN_RED_BAG = 104;
  static readonly CLAN_DONATE = 105;
  static readonly HOME = 199;

  static readonly CARD_STAR = 200;
  static readonly RUNE_0 = 201;
  static readonly RUNE_1 = 202;
  static readonly RUNE_CHANGE = 203;
  static readonly RUNE_FORGE = 204;
  static readonly COMBINE = 205;
  static readonly CARD_SKILL_TAB = 206;
  static readonly CARD_SKILL_1 = 207;
  static readonly CARD_SKILL_2 = 208;
  static readonly GOLD = 209;
  static readonly COMBINE_TAB0 = 211;
  static readonly EQUIP_COM_0 = 212;
  static readonly EQUIP_COM_1 = 213;
  static readonly EQUIP_COM_2 = 214;
  static readonly EQUIP_COM_3 = 215;
  /**
   * The fourth digit keeps it out of the run from 200 to 215, where `COMBINE` holds 205.
   */
  static readonly JEWEL_COMBINE = 2051;

  /**
   * The numbers 303 to 329 are taken without a gap, so features and their tabs sit side by side:
   * `RISE` is 320, its tabs are 321 to 324, and the next feature follows at 325.
   */
  static readonly VIP = 303;
  static readonly YB_MALL = 304;
  static readonly VIP_GIFT = 305;
  static readonly CHOICENESS = 306;
  static readonly CHOICENESS_FREE = 307;
  static readonly ADDLOGIN = 308;
  static readonly ADDLOGIN_TAB1 = 309;
  static readonly ADDLOGIN_TAB2 = 310;
  static readonly LIMIT_SHOP_MAIN = 311;
  static readonly LIMIT_SHOP_DAY = 312;
  static readonly LIMIT_SHOP_WEEK = 313;
  static readonly LIMIT_SHOP_MON = 314;
  static readonly REWARD = 315;
  static readonly REWARD_TAB1 = 316;
  static readonly REWARD_TAB2 = 317;
  static readonly NEWSER = 318;
  static readonly LIMIT = 319;
  static readonly RISE = 320;
  static readonly RISE_TAB_1 = 321;
  static readonly RISE_TAB_2 = 322;
  static readonly RISE_TAB_3 = 323;
  static readonly RISE_TAB_4 = 324;
  static readonly GROWTH_GIFT = 325;
  static readonly CARDTABLE_RWD = 326;
  static readonly CARDTABLE_FREE = 327;
  static readonly ALLGIFT = 328;
  static readonly HIT_RWD = 329;
  static readonly MYTH_SHOP = 600;
  /**
   * Falls into the range that `DAILY_TASK` opens at 22000, so further tabs there must not reach
   * 22009.
   */
  static readonly DAY_CHARGE = 22009;
  static readonly LUX_CHARGE = 23009;

  static readonly WELFARE = 1100;
  static readonly SIGN_IN = 1101;
  static readonly MONTH_CARD = 1102;
  static readonly WEAL_LEAP = 1103;
  static readonly WISHING = 1200;

  static readonly LEV_CRYSTAL = 4700;
  static readonly LC_LEV = 4701;
  static readonly LC_BUFF = 4702;
  static readonly LC_STUFF = 4703;

  /**
   * Fits 5, the id of `CARD_PALACE`, times 1000 plus 19.
   */
  static readonly PALACE_STAR = 5019;
  static readonly CARD_BAG = 20016;
  static readonly CARD_LIBRA = 20026;

  static readonly TRAINING = 12000;
  static readonly DAILY_INS = 12001;
  static readonly INS = 12002;
  static readonly PRACTICE_TOWER = 14000;
  static readonly PRACTICE_TOWER_RWD = 14001;
  static readonly ARENA = 15000;
  static readonly ARENA_RECORD = 15001;
  static readonly ARENA_TAB = 15002;

  static readonly DAILY_TASK = 22000;
  static readonly DAILY_TASK_TAB_1 = 22001;
  static readonly DAILY_TASK_TAB_2 = 22002;
  static readonly DAILY_TASK_TAB_3 = 22003;

  static readonly SUMMON = 26000;
  static readonly SUMMON_INTER = 26001;
  static readonly SUMMON_ADV = 26002;
  static readonly SUMMON_BASE = 26003;
  static readonly SUMMON_FRIEND = 26004;

  static readonly ENDLESS_PRACTICE = 34000;
  static readonly ENDLESS_SUPPORT = 34001;
  static readonly ENDLESS_FIGHT = 34002;
  static readonly ENDLESS_SUPPORT_TAB = 34003;
  static readonly ENDLESS_RWD = 34005;

  static readonly GEM_INS = 37000;
  static readonly GEM_INS_DAILY = 37001;
  static readonly GEM_INS_CHAPTER = 37002;

  static readonly LADDER = 40000;
  static readonly LADDER_REPORT = 40001;
  /**
   * The votes begin at part 2 because the report holds 40001, so a vote's id is 40001 plus its
   * number: the third is 40004.
   */
  static readonly LADDER_VOTE_1 = 40002;
  static readonly LADDER_VOTE_2 = 40003;
  static readonly LADDER_VOTE_3 = 40004;
  static readonly CS_ENTER = 40005;
  static readonly DOMAIN = 41000;
  static readonly DOMAIN_UP = 41001;

  static readonly NORMAL_TABLE = 45000;
  static readonly HIGH_TABLE = 46000;
  /** The entrance of both tables. */
  static readonly TURN_TABLE = 45100;
  static readonly FUND = 50000;
  static readonly VIDEO = 55000;

  static readonly STAGE = 99700;
  static readonly STAGE_RWD_SHOW = 99701;
  static readonly STAGE_RWD = 99702;
  static readonly ROLE = 99800;
  static readonly ROLE_FEATURE = 99801;
  static readonly TITLE = 99802;

  /**
   * The step is wider here: 7, the id of `RELIC`, times 100000 plus 1. `FRIEND_APP` at 800000 and
   * `FATE_TAB` at 1000001 fit the same sum with 8 and 10.
   */
  static readonly RELIC_LEV = 700001;
  static readonly RELIC_SKILL = 700002;
  static readonly RELIC_REFINE = 700003;
  static readonly FRIEND_APP = 800000;
  static readonly FRIEND_GIFT = 800001;
  static readonly FATE_TAB = 1000001;
  static readonly DIVINE_TAB = 1000002;
  static readonly FATE_CARD = 1000003;
  static readonly FOOD_RIFT = 11000001;
  static readonly QUICK_HUNT = 12000003;
  static readonly ORDER = 12000004;
  static readonly ORDER_TIP = 12000005;

  /** The dot of an owned hero; a hero that nobody owns has none. */
  static ofHero(onlyId: netData.Id): RDId | null {
    // The number serves only for the test against zero, which also catches '0'. The name takes the
    // id as it came, because '9007199254740993' would turn into 9007199254740992 as a number and
    // share its dot with another hero. The prefix makes hero 8 'hero8', which cannot meet `FRIEND`
    // at 8. Callers must handle null before they pass the result to `RDBinder`.
    return Number(onlyId) === 0 ? null : `hero${onlyId}`;
  }
}
