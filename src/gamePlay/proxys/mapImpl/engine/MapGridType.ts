/** Bits of a map cell. `OPEN` and `CLOSED` are marks of the path search, never in the file. */
export class MapGridType {
  static readonly COMMON = 0;
  static readonly BLOCKED = 1;

  /** Lies under a mask of the map picture. */
  static readonly MASKED = 2;
  static readonly SAFE = 4;
  static readonly OPEN = 64;
  static readonly CLOSED = 128;
}
