import { message } from '#src/game/bry/netconnection/business/message';
import { deed } from '#src/game/bry/netconnection/business/request';

/** Message codes of the main shop. */
export class ShopCmd {
  static readonly REQ_BUY_ITEM = deed('4.19', 'stMallBuyItem');
  static readonly MSG_SHOP_LOG = message('4.20', 'stShoppingHistoryInfo');

  /** No message: the operation result of a purchase arrives under this code. */
  static readonly RET_BUY_ITEM = '4.18';
  static readonly REQ_RESET = deed('4.17', 'pbResetMallLimit');
}
