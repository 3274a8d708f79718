import { message } from '#src/game/bry/netconnection/business/message';
import { request } from '#src/game/bry/netconnection/business/request';

/** Message codes of the month cards. */
export class MonthCardCmd {
  static readonly REQ_GET_PRIZE = request('13.20', 'pbGetMonthCardPrize');
  static readonly MSG_INFO = message('13.21', 'pbMonthCardInfos');
}
