import { message } from '#src/game/bry/netconnection/business/message';
import { request } from '#src/game/bry/netconnection/business/request';

/** Message codes of the meals that heroes deliver. */
export class OrderCmd {
  static readonly MSG_ORDER_INFO = message('9.14', 'stSyncTakeawayLog');
  static readonly REQ_REFRESH_INFO = request('9.15', 'stRefreshTakeawayOrders');
  static readonly REQ_SEND = request('9.16', 'stTakeawayDelivery');
  static readonly REQ_GET_PRIZE = request('9.17', 'stTakeawayPrize');
  static readonly REQ_FINISH = request('9.18', 'stTakeawayDeliverQuickly');

  /** The results of all these requests arrive under this code. */
  static readonly RET_ERROR = '9.15';
}
