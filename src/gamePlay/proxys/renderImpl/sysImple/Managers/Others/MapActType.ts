/** What the player is doing: at home, in the idle adventure, or in a battle of one kind. */
export class MapActType {
  static readonly MAIN_TOWN = -1;
  static readonly AUTO_HUNT = 0;
  static readonly CHAPTER = 1;
  static readonly DAILY_INS = 2;
  static readonly ARENA = 3;
  static readonly PRACTICE_TOWER = 4;
  static readonly PUB_BOSS = 5;
  static readonly PRIV_BOSS = 6;
  static readonly HERO_EXPEDITION = 7;
  static readonly RELIC_TREASURE = 8;
  static readonly ENDLESS_PRACTICE = 9;
  static readonly REBIRTH = 10;
  static readonly CLAN_BOSS = 11;
  static readonly CLAN_BATTLE = 12;
  static readonly CHAPIONSHIP = 13;
  static readonly FOOD_RIFT = 14;
  static readonly CHLG_BOOK = 15;
  static readonly GEM_RIFT = 16;
  static readonly GEM = 17;
  static readonly LADDER = 19;
  static readonly QUEST = 20;
  static readonly CS_ARENA = 21;
  static readonly DOMAIN = 22;
  static readonly FIGHT = 23;
  static readonly KINGS_ROAD = 24;
  static readonly STORY = 25;
}
