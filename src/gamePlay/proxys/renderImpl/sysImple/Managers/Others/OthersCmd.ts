/** Message codes of the common services. */
export class OthersCmd {
  static readonly TIP_GOT_ITEM = '28.43';

  /** The general operation result. */
  static readonly TIP_OPER_RET = '2.6';
}
