/** Fixed numbers of the battlefield. */
export class CombatConst {
  /** Slots per side. */
  static readonly TROOPS_NUM = 6;

  /** Milliseconds of a plain move to the target, and of the way back. */
  static readonly MOVE_TIME = 250;

  /** Least milliseconds between two floating numbers, or words, over one unit. */
  static readonly FLY_NUM_FREQ = 200;
}
