/** Message codes of the accumulated-login page, which the limited shop shares. */
export class AddLoginCmd {
  static readonly MSG_INFO = '13.36';
  static readonly REQ_RWD = '13.37';
}
