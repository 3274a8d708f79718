/** Message codes of the online rewards. */
export class OnlineCmd {
  static readonly MSG_ONLINE_INFO = '28.44';

  /** The result comes as an operation result under this code. */
  static readonly REQ_RET_ONLINE_RWD = '28.45';
}
