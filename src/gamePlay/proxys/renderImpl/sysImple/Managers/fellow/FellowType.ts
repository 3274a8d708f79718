/** Kinds of fighters. */
export class FellowType {
  static readonly MAIN_ROLE = 0;
  static readonly HERO = 1;
  static readonly MONSTER = 2;
}
