import { message } from '#src/game/bry/netconnection/business/message';
import { deed } from '#src/game/bry/netconnection/business/request';

/** Message codes of the bag. */
export class BagCmd {
  static readonly REQ_MELT = deed('3.30', 'stQueryResolve', '3.31');
  static readonly RET_MELT = message('3.31', 'stQueryResolveRet');
  static readonly MSG_MELT_RESULT = message('3.40', 'stResolvedItems');
  static readonly FRAG_REFRESH = message('3.41', 'stHeroPiecesInfo');
  static readonly FRAG_UPDATE = message('3.42', 'stHeroPieceChange');
  static readonly REQ_FRAG_COMP = deed('3.43', 'stQueryUsePiece', '3.44');
  static readonly RET_FRAG_COMP = message('3.44', 'stQueryUsePieceRet');
  static readonly REQ_SELL_ITEM = deed('3.105', 'pbQuerySellItems');
}
