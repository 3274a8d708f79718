import { message } from '#src/game/bry/netconnection/business/message';
import { deed, request } from '#src/game/bry/netconnection/business/request';

/** Message codes of the mystic shop, which the dreamland's shop shares. */
export class MythShopCmd {
  static readonly REQ_MYTH_GOODS = request('4.38', 'stSyncRsGoods');
  static readonly INFO_MYTH_GOODS = message('4.38', 'stSyncRsGoods');
  static readonly REQ_BUY_GOODS = deed('4.39', 'stBuyRsGoods', '4.38');

  /** Draws other goods. */
  static readonly REQ_CHANGE_GOODS = deed('4.40', null, '4.38');
}
