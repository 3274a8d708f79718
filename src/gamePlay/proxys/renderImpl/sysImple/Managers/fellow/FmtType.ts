/** Formation types. */
export class FmtType {
  static readonly AUTO_HUNTING = 0;
  static readonly MAX_GRADE = 7;
}
