/** Fixed values of the logic side. */
export class Constant {
  /** The 64-bit id 0 in its text form. */
  static readonly I64_ZERO = '_0_0_0_0_0_0_0_0';

  /** Remaining time of a status that never ends. */
  static readonly IFINIT_STATE_TIME = 0xfffffffe;

  /** Lowest PK values of the colours of names. */
  static readonly MIN_WHITE_NAME_PK_VALUE = 60;
  static readonly MIN_YELLOW_NAME_PK_VALUE = 600;
  static readonly MIN_RED_NAME_PK_VALUE = 1200;

  static readonly MAX_INT = 2147483647;
}
