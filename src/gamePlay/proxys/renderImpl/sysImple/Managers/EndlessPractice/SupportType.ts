/** Pages of the support panel, as "10.35" and "13.14" number them. */
export class SupportType {
  /** Heroes that the player can hire. */
  static readonly SUPPORT_ME = 0;

  /** The player's heroes sent out to support others. */
  static readonly MYSUPPORT = 1;
}
