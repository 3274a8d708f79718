/** Message codes of the challenge book. */
export class ChlgBookCmd {
  /** The state; operation results arrive under this code too. */
  static readonly MSG_INFO = '9.36';

  /** Empty body. */
  static readonly REQ_CHLG = '9.37';
  static readonly REQ_CHLG_REC = '9.38';
  static readonly RET_CHLG_REC = '9.38';
}
