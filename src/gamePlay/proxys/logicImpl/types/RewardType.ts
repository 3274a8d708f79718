/** Kinds of reward activities. */
export class RewardType {
  static readonly HEAP_LOGIN = 2;
  static readonly DAY_CHARGE = 5;
}
