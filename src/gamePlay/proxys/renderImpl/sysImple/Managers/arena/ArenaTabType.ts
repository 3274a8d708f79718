/** Which rewards of the places are shown. */
export class ArenaTabType {
  static readonly RANK_DAILYRWD = 0;
  static readonly RANK_RWD = 1;
}
