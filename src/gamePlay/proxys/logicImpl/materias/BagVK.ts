/** Value keys of the bag record. */
export class BagVK {
  /** Cells in use. */
  static readonly USED_GRID = 'usedGrid';

  /** Cells open. */
  static readonly MAX_GRID = 'maxGrid';

  /** The items by owned id. */
  static readonly ITEMS = 'items';

  /** Cells bought. */
  static readonly YB_GRID = 'ybGrid';

  /** The most cells that the bag can reach. */
  static readonly CAN_MAX_GRID = 'canMaxGrid';
}
