import { message } from '#src/game/bry/netconnection/business/message';
import { requestOf } from '#src/game/bry/netconnection/business/request';
import { VideoOperType } from './VideoOperType';

/** Message codes of the battle videos. */
export class VideoCmd {
  static readonly REQ_OPER = requestOf('2.70', 'pbFightRecordOperate', 'opttype', {
    deeds: { [VideoOperType.REQ_CANCEL]: '2.73' },
    claims: {
      [VideoOperType.REQ_LIKE]: '2.73',
      [VideoOperType.REQ_SHARE]: '2.73',
      [VideoOperType.REQ_COLLECT]: '2.73',
    },
    questions: { [VideoOperType.REQ_INFO]: '2.71', [VideoOperType.REQ_REPLAY]: ['2.72', '2.73'] },
  });
  static readonly MSG_VIDEO = message('2.71', 'pbGetFightBriefingCache');
  static readonly RET_REPLAY = message('2.72', 'pbFightRecordReplay');
  static readonly RET_OPER = message('2.73', 'pbFightRecordOptRet');
  static readonly MSG_LIKE = message('2.74', 'pbSyncRecordThumbUpLog');
}
