import { message } from '#src/game/bry/netconnection/business/message';
import { request } from '#src/game/bry/netconnection/business/request';

/** Message codes of the climbing plan. */
export class RiseCmd {
  /** Asked for without a body; the state comes back under the same code. */
  static readonly MSG_RISE = message(request('13.41'), 'stClimbingPlanInfomation');
}
