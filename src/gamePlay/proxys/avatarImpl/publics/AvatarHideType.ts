/** What a hide request to the avatar layer hides. */
export class AvatarHideType {
  /** Every role but the actors of a cut-scene. */
  static readonly HIDE_DRAMA = 1;

  /** Player roles of the player's own clan. */
  static readonly HIDE_GUILD_SAME = 2;

  /** All other player roles. */
  static readonly HIDE_GUILD_OTHER = 3;

  /** Pet roles and their overhead bars. */
  static readonly HIDE_BEAUTY = 4;

  /** The skill effects of players. */
  static readonly HIDE_SKILL = 5;
}
