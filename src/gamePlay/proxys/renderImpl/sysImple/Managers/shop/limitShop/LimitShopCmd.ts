import { message } from '#src/game/bry/netconnection/business/message';
import { AddLoginCmd } from '../../addLogin/AddLoginCmd';

/** Message codes of the limited shop and the fashion shop. */
export class LimitShopCmd {
  /** Pushed by the server. */
  static readonly RET_LIMITSHOP_INFO = message('13.36', 'pbQuotaShopInfos');
  static readonly REQ_LIMITSHOP_REWARD = AddLoginCmd.REQ_RWD;
  static readonly UPDATE_FASHOIN = message('4.1', 'stSyncShizhuangShopData');
}
