/** Growth systems of a relic, also the `gradetype` of "3.52". */
export class RelicSys {
  static readonly LEVEL = 0;
  static readonly SKILL = 1;
  static readonly REFINE = 2;
  static readonly EMBLEM = 3;

  /** Recast: back to the first state for a refund. */
  static readonly REDO = 4;

  /** The number of systems. */
  static readonly MAX = 5;
}
