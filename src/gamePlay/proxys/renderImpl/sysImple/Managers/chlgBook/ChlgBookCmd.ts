import { message } from '#src/game/bry/netconnection/business/message';
import { request } from '#src/game/bry/netconnection/business/request';

/** Message codes of the challenge book. */
export class ChlgBookCmd {
  /** The state; operation results arrive under this code too. */
  static readonly MSG_INFO = message('9.36', 'stSyncGuoguanzhanjiangData');
  static readonly REQ_CHLG = request('9.37');
  static readonly REQ_CHLG_REC = request('9.38', 'stGuoguanzhanjiangRecord');
  static readonly RET_CHLG_REC = message('9.38', 'stGuoguanzhanjiangRecord');
}
