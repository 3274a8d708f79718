import { request } from '#src/game/bry/netconnection/business/request';

/** Message codes of the tier season ladder. */
export class KingsRoadCmd {
  /** Asks for everything, by a `KROperType`. */
  static readonly REQ_OPER = request('31.71', 'stReturnDuanweiUIData');

  /** How the player stands; results of requests have the same code. */
  static readonly RET_OPER = '31.72';
  static readonly UPDATE_SUM_INFO = '31.72';
  static readonly INFO_CHLG_TARGET = '31.73';
  static readonly RET_CHLG = '31.74';
  static readonly INFO_SEASON_RWD = '31.75';
  static readonly RET_GET_LEV_RWD = '31.76';
  static readonly INFO_SEASON_RST = '31.77';
  static readonly INFO_CHLG_RCD = '31.78';
  static readonly INFO_CHLG_SUM = '31.79';
  static readonly INFO_TOP_PLAYER = '31.80';
  static readonly INFO_SHARE_RST = '2.75';
}
