import { message } from '#src/game/bry/netconnection/business/message';
import { request } from '#src/game/bry/netconnection/business/request';

/** Message codes of the dreamland. */
export class FRiftCmd {
  static readonly INFO_RIFT = message('9.25', 'stSyncFdlInfo');
  static readonly REQ_CHLG = request('9.26', 'stFdlQueryBattle');
  static readonly REQ_USE_HEAL_POT = request('9.27', 'stFdlHealthChange');
  static readonly REQ_EXPEL = request('9.28', 'stFdlDispelChange');
  static readonly REQ_BUY_EXPEL = request('9.29');
  static readonly REQ_MERCHANT = request('9.30');
  static readonly REQ_MYTH_EVENT = request('9.31', 'stFdlGetEvents');
  static readonly INFO_FLOOR_RWDS = message('9.32', 'stReturnFdlRsGoods');
  static readonly REQ_GO2_NEXT_FLOOR = request('9.33');
  /** Results of all these requests, and of finds that are picked up. */
  static readonly RET_CODE = '9.34';
  static readonly RET_OPER = '9.35';
  static readonly REQ_GET_KILLING_RWD = request('9.35', 'stFdlGetTarPrize');
}
