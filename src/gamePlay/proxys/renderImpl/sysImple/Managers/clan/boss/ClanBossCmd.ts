import { message } from '#src/game/bry/netconnection/business/message';
import { deed, request } from '#src/game/bry/netconnection/business/request';

/** Message codes of the clan's bosses. Results come under the code of the clans. */
export class ClanBossCmd {
  static readonly MSG_INFO = message('6.45', 'stSyncClanBossInfo');
  static readonly REQ_CHLG = deed('6.46', 'stQueryBattleClanBoss', ['7.11', '6.45']);
  static readonly REQ_ADD_BUFF = deed('6.58', null, '6.45');
  static readonly REQ_DMG_RANK = request('6.80', 'stGetClanBossDamageRank', '6.84');
  static readonly RET_DMG_RANK = message('6.84', 'stReturnClanBossDamageRank');
  static readonly REQ_BUY_TIME = deed('6.85', null, '6.45');
}
