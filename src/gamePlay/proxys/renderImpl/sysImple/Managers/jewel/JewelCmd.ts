/** Message codes of the jewels. */
export class JewelCmd {
  static readonly REQ_INTENS = '3.106';
  static readonly RET_INTENS = '3.107';
  static readonly REQ_RESOLVE = '3.108';
  static readonly RET_RESOLVE = '3.109';
}
