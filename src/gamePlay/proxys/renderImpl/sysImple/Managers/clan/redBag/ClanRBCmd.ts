import { request } from '#src/game/bry/netconnection/business/request';

/** Message codes of the clan's red bags. */
export class ClanRBCmd {
  /** A bag that was paid for has gone out, or could not. */
  static readonly RET_SEND = '6.117';
  static readonly REQ_GET = request('6.118', 'pbGrabClanRedPack');
  static readonly RET_GET = '6.119';
  static readonly MSG_INFO = '6.120';
  static readonly MSG_MY_INFO = '6.121';
  static readonly REQ_RANK_LIST = request('6.122', 'pbClanRedPackChartInfo');
  static readonly RET_RANK_LIST = '6.122';
}
