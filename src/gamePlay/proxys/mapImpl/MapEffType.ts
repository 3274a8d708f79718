/** Kind of a map effect. `ONCE_HIGH_EFF` plays once; all others stay. */
export class MapEffType {
  static readonly NORMAL = 0;
  static readonly SAFE_POINT = 1;
  static readonly ONCE_HIGH_EFF = 2;
  static readonly FAKE_PLAYER = 3;
  static readonly FAKE_MONSTER = 4;
}
