/** Ids of the features that the player unlocks; other tables name them by number. */
export class FunID {
  static readonly CLAN = 1;
  static readonly RANK = 2;
  static readonly FRIEND = 5;
  static readonly MYTH_SHOP = 6;
  static readonly SHOP = 9;
  static readonly DAILYINS = 12;
  static readonly PRACTICE_TOWER = 14;
  static readonly ARENA = 15;
  static readonly DAILY_TASK = 22;
  static readonly CLAN_BOSS = 23;
  static readonly CLAN_BATTLE = 25;
  static readonly SUMMON = 26;
  static readonly FATE = 28;
  static readonly CHAPIONSHIP = 31;
  static readonly RELIC = 33;
  static readonly ENDLESS_PRACTICE = 34;
  static readonly HERO_EXPEDITION = 35;
  static readonly FOOD_RIFT = 36;
  static readonly GEM_INS = 37;
  static readonly COMBINE = 38;
  static readonly CS_ARENA = 38;
  static readonly GEM = 39;
  static readonly LADDER = 40;
  static readonly DOMAIN = 41;
  static readonly SIGN = 42;
  static readonly WISHING = 43;
  static readonly MONTH_CARD = 44;
  static readonly NORMAL_TABLE = 45;
  static readonly HIGH_TABLE = 46;
  static readonly LEV_CRYSTAL = 47;
  static readonly FIGHT = 48;
  static readonly JEWEL = 49;
  static readonly FUND = 50;
  static readonly ORDER = 51;
  static readonly RELIC_FASHION = 52;
  static readonly KINGS_ROAD = 53;
  static readonly CHLG_BOOK = 54;
  static readonly VIDEO = 55;
  static readonly LIMIT_SHOP = 56;

  // The buildings of the town.
  static readonly ENTRY_COM = 57;
  static readonly ENTRY_SUMMON = 58;
  static readonly ENTRY_MYTHSHOP = 59;
  static readonly ENTRY_ARENA = 60;
  static readonly ENTRY_CLAN = 61;
  static readonly ENTRY_INS = 62;
  static readonly ENTRY_TOWER = 63;
  static readonly ENTRY_WISH = 64;
  static readonly ENTRY_PALACE = 65;
  static readonly ENTRY_FATE = 66;
  static readonly ENTRY_RIFT = 67;
  static readonly ENTRY_CS = 68;

  static readonly STAGE = 997;
  static readonly ROLE = 998;
  static readonly EQUIP_COM = 999;
}
