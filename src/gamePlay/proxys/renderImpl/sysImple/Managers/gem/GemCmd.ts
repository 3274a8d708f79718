import { message } from '#src/game/bry/netconnection/business/message';
import { claim, deed, requestOf } from '#src/game/bry/netconnection/business/request';
import { GemInfoType } from './GemInfoType';

/** Message codes of the gems. */
export class GemCmd {
  /** Those of the gem dungeon. */
  static readonly REQ_OPER = requestOf('13.15', 'pbGemInsQueryOpt', 'opttype', {
    deeds: { [GemInfoType.FIGHT]: [] },
    claims: {
      [GemInfoType.REQ_DAILYRWD]: [],
      [GemInfoType.REQ_STARRWD]: [],
      [GemInfoType.REQ_CHAPTERRWD]: [],
    },
  });
  static readonly RET_OPER = '13.16';
  static readonly MSG_INFO = message('13.17', 'pbGemInsInfo');

  static readonly MAG_GEM_BAG = message('3.90', 'stSyncGemstoneBag');
  static readonly REQ_UP = deed('3.91', 'stGemstoneGrade');
  static readonly REQ_REFINE = deed('3.92', 'stGemstoneForge');
  static readonly REQ_MELT = deed('3.93', 'stGemstoneResolve');
  static readonly REQ_RECAST = deed('3.94', 'stGemstoneRecasting');
  static readonly REQ_INLAY = claim('3.95', 'stGemstoneInlay');
  static readonly REQ_OUTLAY = claim('3.96', 'stGemstoneExcise');

  /** All requests have their results under this code. */
  static readonly RESULT = '3.89';
}
