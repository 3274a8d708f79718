/** What the server counts for events that come back, as "13.50" numbers it. */
export class MainIdType {
  static readonly OA_ADVENTURE = 6;
  static readonly QUICK = 7;
  static readonly TAKEAWAY = 8;
  static readonly EXPEDITION = 9;
}
