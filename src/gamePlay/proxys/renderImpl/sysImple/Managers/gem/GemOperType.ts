/** The page on which the gem operation panel opens for a given gem. */
export class GemOperType {
  static readonly UP = 0;
  static readonly REFINE = 1;

  /** The upgrade page with the recast list over it. */
  static readonly RECAST = 2;

  /** The upgrade page with the melt list over it. */
  static readonly MELT = 3;
}
