/** Kinds of reward activities. */
export class RewardType {
  static readonly SIGN_IN = 1;
  static readonly HEAP_LOGIN = 2;
  static readonly DAY_CHARGE = 5;
  static readonly TOTAL_SIGN_IN = 7;

  /**
   * `SIGN_IN` and `TOTAL_SIGN_IN` have no name here and get the text for unknown kinds.
   */
  static toName(type: number): string {
    if (type === RewardType.DAY_CHARGE) return '每日充值';
    return type === RewardType.HEAP_LOGIN ? '累计登陆' : '未知奖励活动类型';
  }

  static getInfoByType<T extends { type: number }>(
    infos: readonly T[],
    type: number,
  ): T | undefined {
    // The first match wins if several infos share the type.
    return infos.find((info) => info.type === type);
  }
}
