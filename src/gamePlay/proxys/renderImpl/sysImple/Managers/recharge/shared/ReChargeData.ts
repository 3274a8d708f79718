/** What the player has recharged, in ingots; all 0 until the server has told it. */
export class ReChargeData {
  /** Ingots for a yuan. */
  static readonly YB_RATE = 10;

  static Data: netData.stSendVipYB | null = null;

  static get Total(): number {
    return ReChargeData.Data?.nMoney ?? 0;
  }

  static get Today(): number {
    return ReChargeData.Data?.nDayMoney ?? 0;
  }
}
