import { request } from '#src/game/bry/netconnection/business/request';

/** Message codes of the bag. */
export class BagCmd {
  static readonly REQ_MELT = request('3.30', 'stQueryResolve');
  static readonly RET_MELT = '3.31';
  static readonly MSG_MELT_RESULT = '3.40';
  static readonly FRAG_REFRESH = '3.41';
  static readonly FRAG_UPDATE = '3.42';
  static readonly REQ_FRAG_COMP = request('3.43', 'stQueryUsePiece');
  static readonly RET_FRAG_COMP = '3.44';
  static readonly REQ_SELL_ITEM = request('3.105', 'pbQuerySellItems');
}
