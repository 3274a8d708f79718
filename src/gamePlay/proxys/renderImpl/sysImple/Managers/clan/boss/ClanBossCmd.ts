import { message } from '#src/game/bry/netconnection/business/message';
import { request } from '#src/game/bry/netconnection/business/request';

/** Message codes of the clan's bosses. Results come under the code of the clans. */
export class ClanBossCmd {
  static readonly MSG_INFO = message('6.45', 'stSyncClanBossInfo');
  static readonly REQ_CHLG = request('6.46', 'stQueryBattleClanBoss');
  static readonly REQ_ADD_BUFF = request('6.58');
  static readonly REQ_DMG_RANK = request('6.80', 'stGetClanBossDamageRank');
  static readonly RET_DMG_RANK = message('6.84', 'stReturnClanBossDamageRank');
  static readonly REQ_BUY_TIME = request('6.85');
}
