import { message } from '#src/game/bry/netconnection/business/message';
import { deed } from '#src/game/bry/netconnection/business/request';

/** Message codes of the privilege mall. */
export class SPMallCmd {
  static readonly MSG_MALL_INFO = message('28.56', 'pbTeQuanMallInfo');
  static readonly REQ_MALL_GET = deed('13.48', 'stBuyDailyCollection');
}
