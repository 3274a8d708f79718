/** Result of a fight-mode change. */
export class PKChangeCode {
  static readonly SUCCESS = 0;
  static readonly FAILED = 1;

  /** Still cooling down. */
  static readonly CD = 2;
}
