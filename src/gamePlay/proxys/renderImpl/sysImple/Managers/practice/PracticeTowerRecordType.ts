/** Records kept for a tower floor. */
export class PracticeTowerRecordType {
  static readonly FAST = 0;

  /** The clear with the lowest combat power. */
  static readonly LOWEST_CP = 1;
  static readonly SELF = 2;
}
