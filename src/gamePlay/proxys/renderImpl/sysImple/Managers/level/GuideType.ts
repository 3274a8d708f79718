/** What the player does, or sees, in a step of a guide. */
export class GuideType {
  static readonly SPEAK = 1;
  static readonly CLICK = 2;
  static readonly USE_BAG_ITEM = 3;
  static readonly USE_EQUIP_ITEM = 4;
  static readonly SELECT_LIST_ITEM = 5;
  static readonly CLICK_LIST_ITEM = 6;
  static readonly SHOW_CREATE_ROLE = 7;
  static readonly CLICK_TOWN_SYS = 8;
  static readonly SELECT_FELLOW_CANDI = 9;
}
