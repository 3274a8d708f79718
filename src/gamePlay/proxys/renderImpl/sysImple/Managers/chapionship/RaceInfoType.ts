/** `noticetype` of the championship notice "16.53". */
export class RaceInfoType {
  /** A battle that the player takes part in. */
  static readonly JOIN = 0;

  /** A battle that the player has bet on. */
  static readonly QUIZ = 1;

  /** The last battle that the player took part in. */
  static readonly LAST = 2;
}
