import { message } from '#src/game/bry/netconnection/business/message';
import { deed } from '#src/game/bry/netconnection/business/request';

/** Message codes of the divination. */
export class DivineCmd {
  static readonly REQ_DIVINATE = deed('3.65', 'pbDivineOpt', '3.66');
  static readonly RET_DIVINATE = message('3.66', 'pbDivineOptRet');
  static readonly MSG_BAG_INFO = message('3.67', 'pbDivineTempPack');
}
