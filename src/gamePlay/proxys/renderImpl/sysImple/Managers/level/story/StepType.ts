/** Kind of a step of a scripted story battle. */
export class StepType {
  static readonly SPEAK = 1;
  static readonly RESPAWN = 2;

  /** Replaces a unit on the field. */
  static readonly RES_ALTER = 3;
  static readonly CAST_SKILL = 4;

  /** Plays a skeleton effect over a background that covers the field. */
  static readonly PLAY_EFF = 5;

  /** Speaks in a bubble above the acting unit. */
  static readonly BB_SPEAK = 6;
}
