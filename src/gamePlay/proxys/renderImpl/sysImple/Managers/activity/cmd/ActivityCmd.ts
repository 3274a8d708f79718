import { request } from '#src/game/bry/netconnection/business/request';

/** Message codes of the events. */
export class ActivityCmd {
  static readonly REQ_ACT_RWD = request('23.1', 'stCheckActiveCodeRequest');
  static readonly RET_ACT_RWD = '23.2';
  static readonly UPDATE_MAIN_ENTR = '28.4';
  static readonly REQ_GET_FB_RWD = request('28.5', 'stApplyFirstChongZhi');
  static readonly RET_GET_FB_RWD = '28.6';
  static readonly UPDATE_RD_TIP = '28.10';
  static readonly REQ_UPDATE_ACT_STATE = request('28.11', 'stQueryNewOAUI');
  static readonly REQ_GET_SUB_ACT_RWD = request('28.12', 'stClickOAItem');
  static readonly RET_GET_SUB_ACT_RWD = '28.12';
  static readonly MSG_ALLCHARGE = '28.14';
  static readonly MSG_CHARGE = '28.15';
  static readonly REQ_CHARGE_BOX = request('28.16', 'pbQueryLuaOAFreePack');
  static readonly UPDATE_SUB_ACT_STATE = '28.20';
  static readonly REQ_UPDATE_SUB_ACT = request('28.21', 'stQueryDetailOAInfo');
  static readonly UPDATE_SUB_ACT = '28.22';
  static readonly SERVER_CHANGE = '28.27';
  static readonly RET_PASS_DAY = '28.29';
  static readonly MSG_PRIZE_GOTED = '28.30';
  static readonly MSG_COIN = '13.40';
  static readonly MSG_UPSTAR = '13.47';
  static readonly RET_LOOPEVENT_INFO = '13.50';
}
