import { request } from '#src/game/bry/netconnection/business/request';

/** Message codes of battles and of the adventure. */
export class CombatCmd {
  static readonly INFO_COMBAT = '7.11';
  static readonly REQ_CHLG_RET = request('7.12', 'pbQueryFightResult');
  static readonly INFO_CHLG_RET = '7.13';
  static readonly REQ_CHLG_OPER = request('7.14', 'pbQueryAdventureOpt');
  static readonly RET_CHLG_OPER = '7.15';
  static readonly UPDATE_HUNT_INFO = '7.16';
  static readonly REQ_RWD_PREVIEW = request('7.19', 'stReturnAdventurePrizeMaybe');
  static readonly RET_RWD_PREVIEW = '7.19';
}
