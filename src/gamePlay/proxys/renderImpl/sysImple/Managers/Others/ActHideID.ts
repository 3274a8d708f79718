/** The rules of `mydb_jiemianguihua_tbl`: what the player does while a piece of the screen is shown. */
export class ActHideID {
  static readonly HUNT = 1;
  static readonly BATTLE = 2;
  static readonly TREASURE = 3;
  static readonly CLAN_BOSS_HP = 4;
  /** Against other players. */
  static readonly CONTEST = 5;
  static readonly ENDLESS = 6;
  static readonly CLAN_BOSS_DAMAGE = 7;
  static readonly ARENA = 9;
  static readonly CS_ARENA = 10;
}
