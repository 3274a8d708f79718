/** Message codes of the limited shop and the fashion shop. */
export class LimitShopCmd {
  /** Pushed by the server. */
  static readonly RET_LIMITSHOP_INFO = '13.36';
  static readonly UPDATE_FASHOIN = '4.1';
}
