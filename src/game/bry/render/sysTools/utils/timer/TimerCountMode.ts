/** What a `TimerServer` shows. */
export class TimerCountMode {
  /** The time left. */
  static readonly COUNT_DOWN = 0;
  /** The time since the start. */
  static readonly COUNT_FORWARD = 1;
  /** The present date and time. */
  static readonly SYS_TIME = 2;
}
