/** Message codes of the gold exchange. */
export class GoldCmd {
  static readonly MSG_GOLD_INFO = '28.42';

  /** Request and reply. */
  static readonly REQ_GET_GOLD = '28.41';
}
