import { message } from '#src/game/bry/netconnection/business/message';
import { deed, request } from '#src/game/bry/netconnection/business/request';

/** Message codes of battles and of the adventure. */
export class CombatCmd {
  static readonly INFO_COMBAT = message('7.11', 'pbFightResult');
  static readonly REQ_CHLG_RET = request('7.12', 'pbQueryFightResult');
  static readonly INFO_CHLG_RET = message('7.13', 'pbQueryFightResultRet');
  static readonly REQ_CHLG_OPER = deed('7.14', 'pbQueryAdventureOpt', ['7.15', '7.11']);
  static readonly RET_CHLG_OPER = message('7.15', 'pbAdventureOptRet');
  static readonly UPDATE_HUNT_INFO = message('7.16', 'pbAdventureInfo');
  static readonly REQ_RWD_PREVIEW = request('7.19', 'stReturnAdventurePrizeMaybe');
  static readonly RET_RWD_PREVIEW = message('7.19', 'stReturnAdventurePrizeMaybe');
}
