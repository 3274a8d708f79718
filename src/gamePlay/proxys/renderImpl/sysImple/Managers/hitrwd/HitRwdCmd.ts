/** Message codes of the surprise gift packs. */
export class HitRwdCmd {
  static readonly MSG_INFO = '9.24';
  static readonly REQ_GET = '9.53';

  /** Not in use. */
  static readonly RET_CODE = '9.54';
}
