/** Kind of a map effect. `ONCE_HIGH_EFF` plays once; all others stay. */
export class MapEffType {
  static readonly ONCE_HIGH_EFF = 2;
}
