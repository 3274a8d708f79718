/** Battle kinds of the video hall, the `fightresulttype` of "2.70". */
export class FightType {
  static readonly HOT = -1;
  static readonly ARENA = 2;
  static readonly CHAPION = 9;
  static readonly LADDER = 16;
  static readonly FIGHT = 18;
  static readonly KINGS_ROAD = 19;
  static readonly CHLG_BOOK = 20;
}
