/** The numbers of `GameAction` that the program itself names; all others stand in tables. */
export class ActionID {
  static readonly JOIN_CLAN = 1;
  static readonly ADVANCED_SUMMON = 4;
  static readonly ARENA = 6;
  static readonly PRACTICE_TOWER = 7;
  static readonly WORKSHOP = 14;
  static readonly CLAN = 21;
  static readonly DIVINATION = 28;
  static readonly RIFT = 30;
  static readonly MYTH_SHOP = 35;
  static readonly FRAGMENTS = 54;
  static readonly WISH = 74;
  static readonly SHARED_HERO = 75;
  static readonly PLAYER = 81;
  /** Nothing shows players of other servers yet. */
  static readonly FOREIGN_PLAYER = 82;
  static readonly PALACE = 83;
  static readonly CROSS_SERVER = 84;
  static readonly TRAINING = 99;
  static readonly DUEL = 100;
  static readonly VIDEO = 101;
  static readonly TOWER_VIDEO = 102;
}
