/** What can be asked about the clan war. */
export class CBInfoType {
  static readonly SUMMARY = 1;
  static readonly CLAN_RANK = 2;
  static readonly PLAYER_RANK = 3;
  static readonly BATTLE = 4;
  static readonly FOE_PLAYER = 5;
  static readonly LIKE_CLAN = 6;
  static readonly BF_RWD = 7;
  static readonly TOP_LIST = 8;
}
