/** Sub-types of pages in the frame of limited-time events. */
export class LimitType {
  /** The idle-reward exchange. */
  static readonly AFK = 2;

  /** Its shop, always the exchange's sub-type plus 1. */
  static readonly AFK_SHOP = 3;
  static readonly UPSTAR = 18;
  static readonly OPT_BOX = 19;
}
