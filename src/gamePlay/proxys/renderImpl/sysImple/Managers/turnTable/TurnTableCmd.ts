import { message } from '#src/game/bry/netconnection/business/message';
import { requestOf } from '#src/game/bry/netconnection/business/request';

/** Message codes of the lucky wheels. */
export class TurnTableCmd {
  static readonly MSG_TABLE = message('2.42', 'pbAllZhuanPanInfo');
  static readonly MSG_CHANGE = message('2.43', 'pbSingleZhuanPanInfoSync');
  static readonly OPER_REFRESH = 0;
  static readonly OPER_DRAW = 1;
  /** `parm1` is the box that luck has filled. */
  static readonly OPER_BOX = 2;
  static readonly REQ_MSG = requestOf('2.44', 'pbQueryZhuanPan', 'querytype', {
    deeds: { [TurnTableCmd.OPER_REFRESH]: '2.45', [TurnTableCmd.OPER_DRAW]: '2.45' },
    claims: { [TurnTableCmd.OPER_BOX]: '2.45' },
  });
  static readonly RET_MSG = message('2.45', 'pbQueryZhuanPanRet');
  /** The points of the wheels, which are shown nowhere. */
  static readonly MSG_SCORE = message('2.46', 'pbZhuanPanSyncPoint');
  static readonly MSG_RECORD = message('2.50', 'pbAllZHuanPanLog');
}
