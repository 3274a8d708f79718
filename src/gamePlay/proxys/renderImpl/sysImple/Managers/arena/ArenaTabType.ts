/** Modes of the arena's reward panel. */
export class ArenaTabType {
  static readonly RANK_DAILYRWD = 0;
  static readonly RANK_RWD = 1;
}
