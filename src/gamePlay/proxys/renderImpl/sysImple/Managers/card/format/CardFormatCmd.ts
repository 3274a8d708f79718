import { message } from '#src/game/bry/netconnection/business/message';
import { request } from '#src/game/bry/netconnection/business/request';

/** Message codes of the line-ups. */
export class CardFormatCmd {
  static readonly MSG_FORMAT = message('7.1', 'pbFormation');
  static readonly REQ_FORMAT = request('7.2', 'pbSetFormation', '7.3');
  static readonly RET_FORMAT = '7.3';
  static readonly REQ_MULTI = request('7.20', 'pbSetSpecialFormation', '7.21');
  static readonly RET_MULTI = '7.21';
  /** Fight scores by `CardFormatType`. */
  static readonly MSG_ABI_CHANGE = message('2.60', 'stSyncFightScore');
}
