/** Bits of the player's system settings. */
export class SysCfgEnum {
  /**
   * Each setting has a bit of its own, from 0 to 30, so settings join with `|` and are tested with
   * `&`: `HP_VALUE | BG_MUSIC` is 0x500. A new one must not reuse a bit.
   */
  static readonly ROLE_WING = 0x1;
  static readonly ALLOW_GUILD_INVITE = 0x2;
  static readonly ALLOW_TEAM_INVITE = 0x4;
  static readonly DANGER_EFFECT = 0x8;
  static readonly REFUSE_TRADE = 0x10;
  static readonly ATTR_FLOAT = 0x20;
  static readonly REFUSE_ADD_FRIEND = 0x40;
  static readonly HIDE_SKILL_EFFECT = 0x80;
  static readonly HP_VALUE = 0x100;
  static readonly HIDE_TITLE = 0x200;
  static readonly BG_MUSIC = 0x400;
  static readonly SKILL_MUSIC = 0x800;
  static readonly AUTO_ALLOW_ENTER_TEAM = 0x1000;
  static readonly REFUSE_TEAM = 0x2000;
  static readonly HIDE_PLAYER = 0x4000;
  static readonly HIDE_MONSTER = 0x8000;
  static readonly ROLE_NAME = 0x10000;
  static readonly HIDE_GUILD_MATE = 0x20000;
  static readonly HIDE_PET = 0x40000;
  static readonly HIDE_MAGIC_EFFECT = 0x80000;
  static readonly HIDE_GUILD_TITLE = 0x100000;
  static readonly HP_FLOAT = 0x200000;
  static readonly FLLOW_ITEMS = 0x400000;
  static readonly FREE_SHIFT = 0x800000;
  static readonly TAKE_PROMPT = 0x1000000;
  static readonly REFUSE_GUILD = 0x2000000;
  static readonly HIDE_PLAYER_EFFECT = 0x4000000;
  static readonly HIDE_MONSTER_EFFECT = 0x8000000;
  static readonly HIDE_ROLE_SHADOW = 0x10000000;
  static readonly AUTO_ADD_FRIEND = 0x20000000;
  /**
   * Bit 30 is the highest that keeps the number positive. Bitwise operators work on signed 32
   * bits, so a setting on bit 31 would give negative results, and a test such as `> 0` would fail.
   */
  static readonly HIDE_BRO_TITLE = 0x40000000;
}
