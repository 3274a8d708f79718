import { message } from '#src/game/bry/netconnection/business/message';
import { deed, request } from '#src/game/bry/netconnection/business/request';

/** Message codes of the challenge book. */
export class ChlgBookCmd {
  /** The state; operation results arrive under this code too. */
  static readonly MSG_INFO = message('9.36', 'stSyncGuoguanzhanjiangData');
  static readonly REQ_CHLG = deed('9.37', null, '7.11');
  static readonly REQ_CHLG_REC = request('9.38', 'stGuoguanzhanjiangRecord');
  static readonly RET_CHLG_REC = message('9.38', 'stGuoguanzhanjiangRecord');
}
