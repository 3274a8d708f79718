import { message } from '#src/game/bry/netconnection/business/message';
import { deed } from '#src/game/bry/netconnection/business/request';

/** Message codes of the lucky wheels. */
export class TurnTableCmd {
  static readonly MSG_TABLE = message('2.42', 'pbAllZhuanPanInfo');
  static readonly MSG_CHANGE = message('2.43', 'pbSingleZhuanPanInfoSync');
  static readonly REQ_MSG = deed('2.44', 'pbQueryZhuanPan', '2.45');
  static readonly RET_MSG = message('2.45', 'pbQueryZhuanPanRet');
  /** The points of the wheels, which are shown nowhere. */
  static readonly MSG_SCORE = message('2.46', 'pbZhuanPanSyncPoint');
  static readonly MSG_RECORD = message('2.50', 'pbAllZHuanPanLog');
}
