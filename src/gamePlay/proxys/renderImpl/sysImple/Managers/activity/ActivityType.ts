/** Main ids of the activity frames. */
export class ActivityType {
  static readonly WELFARE = 1;
  static readonly LIMIT = 2;
  static readonly NEWSER = 4;

  /** The climbing plan has two main ids. */
  static readonly RISE_1 = 5;
  static readonly RISE_2 = 6;
  static readonly ALLGIFT = 7;
}
