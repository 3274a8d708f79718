import { message } from '#src/game/bry/netconnection/business/message';
import { request } from '#src/game/bry/netconnection/business/request';

/** Message codes of the kept battles between servers. */
export class CSCmd {
  static readonly REQ_REC = request('31.38', 'pbQueryCrossSvrFightRec', '31.39');
  static readonly RET_REC = message('31.39', 'pbQueryCrossSvrFightRecRet');
}
