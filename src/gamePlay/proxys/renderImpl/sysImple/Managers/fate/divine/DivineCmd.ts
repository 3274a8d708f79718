import { request } from '#src/game/bry/netconnection/business/request';

/** Message codes of the divination. */
export class DivineCmd {
  static readonly REQ_DIVINATE = request('3.65', 'pbDivineOpt');
  static readonly RET_DIVINATE = '3.66';
  static readonly MSG_BAG_INFO = '3.67';
}
