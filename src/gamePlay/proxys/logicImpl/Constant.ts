/** Fixed values of the logic side. */
export class Constant {
  /** Remaining time of a status that never ends. */
  static readonly IFINIT_STATE_TIME = 0xfffffffe;
}
