/** Option bits of `SimAPI.sortOn`. */
export class SortOpts {
  /** Compare the field as numbers. */
  static readonly NUMERIC = 1;
  /** Largest first. */
  static readonly DESCENDING = 2;
}
