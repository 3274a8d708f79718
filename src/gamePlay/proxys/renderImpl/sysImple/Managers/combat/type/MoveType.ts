/** How a unit reaches its target (column "位移方式" of the skills). */
export class MoveType {
  /** A straight move of fixed length. */
  static readonly NORMAL = 0;

  /** A straight move that begins after the move delay and ends with the move motion. */
  static readonly MOTION = 1;

  /** The move motion plays in place, then the unit jumps to the target. */
  static readonly MOMENT_MOTION = 2;
}
