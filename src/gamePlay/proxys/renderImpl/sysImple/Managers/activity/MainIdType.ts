/** What the server counts for events that come back, as "13.50" numbers it. */
export class MainIdType {
  static readonly CLIMBING_PLAN = 1;
  static readonly DIANJIANGTAI = 2;
  static readonly OA_MIDAS = 3;
  static readonly OA_HERO_STAR_LEV = 4;
  static readonly CIVILIAN_GIFT = 5;
  static readonly OA_ADVENTURE = 6;
  static readonly QUICK = 7;
  static readonly TAKEAWAY = 8;
  static readonly EXPEDITION = 9;
}
