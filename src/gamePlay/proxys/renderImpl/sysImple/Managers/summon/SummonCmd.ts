import { message } from '#src/game/bry/netconnection/business/message';
import { deed } from '#src/game/bry/netconnection/business/request';

/** Message codes of summoning. */
export class SummonCmd {
  static readonly REQ_SUM = deed('3.62', 'pbQueryChouka');

  /** No message: the operation result of a summon arrives under this code. */
  static readonly RET_SUM = '3.63';
  static readonly MSG_SUM = message('3.64', 'pbChoukaData');
}
