/** `chatspecialtype` of a chat line "2.9". */
export class ChatSpecialType {
  static readonly NORMAL = 0;

  /** A shared battle video. */
  static readonly RECORD_SHARE = 1;
}
