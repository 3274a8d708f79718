/** Online activities of the clans. */
export class OnlineActType {
  static readonly CLAN_BATTLE = 1;
}
