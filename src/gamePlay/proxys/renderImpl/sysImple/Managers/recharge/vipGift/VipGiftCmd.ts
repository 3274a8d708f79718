import { message } from '#src/game/bry/netconnection/business/message';
import { deed } from '#src/game/bry/netconnection/business/request';

/** Message codes of the VIP gift packs. */
export class VipGiftCmd {
  static readonly REQ_BUY = deed('13.30', 'pbBuyVipGift');
  static readonly MSG_INFO = message('13.31', 'pbVipGiftInfo');
}
