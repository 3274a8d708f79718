import { request } from '#src/game/bry/netconnection/business/request';

/** Message codes of the online rewards. */
export class OnlineCmd {
  static readonly MSG_ONLINE_INFO = '28.44';

  /** The answer is the same message; its number is the result. */
  static readonly REQ_RET_ONLINE_RWD = request('28.45', 'pbQueryGetOnlineReward');
}
