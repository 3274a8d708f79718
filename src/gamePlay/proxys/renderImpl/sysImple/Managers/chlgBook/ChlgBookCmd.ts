import { request } from '#src/game/bry/netconnection/business/request';

/** Message codes of the challenge book. */
export class ChlgBookCmd {
  /** The state; operation results arrive under this code too. */
  static readonly MSG_INFO = '9.36';
  static readonly REQ_CHLG = request('9.37');
  static readonly REQ_CHLG_REC = request('9.38', 'stGuoguanzhanjiangRecord');
  static readonly RET_CHLG_REC = '9.38';
}
