/** What is done with a battle record that the video feature has fetched. */
export class OperType {
  /** Shows the battle statistics. */
  static readonly STATUS = 0;

  /** Plays it from the video hall and counts a replay. */
  static readonly VIDEO = 1;
  static readonly CHAT = 2;
  static readonly ARENA = 3;
  static readonly KINGROAD = 4;
  static readonly CHLGBOOK = 5;
  static readonly LADDER = 6;
}
