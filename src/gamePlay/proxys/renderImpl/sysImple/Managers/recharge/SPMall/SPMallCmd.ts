/** Message codes of the privilege mall. */
export class SPMallCmd {
  static readonly MSG_MALL_INFO = '28.56';
  static readonly REQ_MALL_GET = '13.48';
}
