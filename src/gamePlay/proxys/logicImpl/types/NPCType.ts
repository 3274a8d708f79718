/** NPC kinds of the column "活动类型". */
export class NPCType {
  static readonly CB_PROXY = 1;
  static readonly CB_FLAG = 2;
}
