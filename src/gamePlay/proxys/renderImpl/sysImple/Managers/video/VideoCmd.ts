import { message } from '#src/game/bry/netconnection/business/message';
import { request } from '#src/game/bry/netconnection/business/request';

/** Message codes of the battle videos. */
export class VideoCmd {
  static readonly REQ_OPER = request('2.70', 'pbFightRecordOperate');
  static readonly MSG_VIDEO = message('2.71', 'pbGetFightBriefingCache');
  static readonly RET_REPLAY = message('2.72', 'pbFightRecordReplay');
  static readonly RET_OPER = message('2.73', 'pbFightRecordOptRet');
  static readonly MSG_LIKE = message('2.74', 'pbSyncRecordThumbUpLog');
}
