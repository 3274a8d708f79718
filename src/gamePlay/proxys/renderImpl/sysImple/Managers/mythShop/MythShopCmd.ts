/** Message codes of the mystic shop, which the dreamland's shop shares. */
export class MythShopCmd {
  static readonly REQ_MYTH_GOODS = '4.38';
  static readonly INFO_MYTH_GOODS = '4.38';
  static readonly REQ_BUY_GOODS = '4.39';

  /** Refreshes the goods; empty body. */
  static readonly REQ_CHANGE_GOODS = '4.40';
}
