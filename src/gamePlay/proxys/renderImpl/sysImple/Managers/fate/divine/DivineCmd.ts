import { message } from '#src/game/bry/netconnection/business/message';
import { requestOf } from '#src/game/bry/netconnection/business/request';

/** Message codes of the divination. */
export class DivineCmd {
  /** By the numbers of `DivineAct`; what was found is taken for nothing. */
  static readonly REQ_DIVINATE = requestOf('3.65', 'pbDivineOpt', 'opttype', {
    deeds: { 0: '3.66', 1: '3.66', 3: '3.66' },
    claims: { 2: '3.66' },
  });
  static readonly RET_DIVINATE = message('3.66', 'pbDivineOptRet');
  static readonly MSG_BAG_INFO = message('3.67', 'pbDivineTempPack');
}
