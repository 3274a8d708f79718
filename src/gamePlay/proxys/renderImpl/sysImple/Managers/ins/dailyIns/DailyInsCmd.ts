import { message } from '#src/game/bry/netconnection/business/message';
import { deed } from '#src/game/bry/netconnection/business/request';

/** Message codes of the daily instances. */
export class DailyInsCmd {
  static readonly MSG_INFO = message('7.17', 'stSyncDailyInsData');
  static readonly REQ_CHLG = deed('7.18', 'stDailyInsQueryIn');
}
