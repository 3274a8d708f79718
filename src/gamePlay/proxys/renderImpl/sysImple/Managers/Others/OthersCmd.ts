import { message } from '#src/game/bry/netconnection/business/message';
import { OperMsgCus } from './cmdCus/OperMsgCus';

/** Message codes of the common services. */
export class OthersCmd {
  static readonly TIP_GOT_ITEM = message('28.43', 'stGetNewItemsRet');

  /** The general operation result. */
  static readonly TIP_OPER_RET = message('2.6', 'stNoticeCode', OperMsgCus);
}
