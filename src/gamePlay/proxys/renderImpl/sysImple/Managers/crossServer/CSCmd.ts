/** Message codes of the cross-server fight records. */
export class CSCmd {
  static readonly REQ_REC = '31.38';
  static readonly RET_REC = '31.39';
}
