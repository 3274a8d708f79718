/** Message codes of the relic skins. */
export class RelicFashionCmd {
  static readonly REQ_ACTIVE = '3.124';
  static readonly REQ_USE = '3.125';
  static readonly UPDATE_INFO = '3.126';

  /** The operation results of the skin requests arrive under the state's code. */
  static readonly RET_OPER = '3.126';
}
