/** What is asked of the adventure. */
export class AdventureOptType {
  /** The earnings of the hunt. */
  static readonly GET_PRIZE_NORMAL = 0;
  static readonly GET_PRIZE_QUICK = 1;
  /** The boss of the stage. */
  static readonly ELITE_FIGHT = 2;
  static readonly STEP_PRIZE = 4;
  static readonly NEW_PLAYER_PRIZE = 5;
}
