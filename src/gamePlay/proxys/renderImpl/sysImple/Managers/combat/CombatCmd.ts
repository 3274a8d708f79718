import { message } from '#src/game/bry/netconnection/business/message';
import { request, requestOf } from '#src/game/bry/netconnection/business/request';
import { AdventureOptType } from './stage/AdventureOptType';

/** Message codes of battles and of the adventure. */
export class CombatCmd {
  static readonly INFO_COMBAT = message('7.11', 'pbFightResult');
  /** The arena and the tower answer with messages of their own. */
  static readonly REQ_CHLG_RET = request('7.12', 'pbQueryFightResult', ['7.13', '16.9', '16.30']);
  static readonly INFO_CHLG_RET = message('7.13', 'pbQueryFightResultRet');
  static readonly REQ_CHLG_OPER = requestOf('7.14', 'pbQueryAdventureOpt', 'opttype', {
    deeds: {
      [AdventureOptType.GET_PRIZE_QUICK]: '7.15',
      [AdventureOptType.ELITE_FIGHT]: ['7.15', '7.11'],
    },
    claims: {
      [AdventureOptType.GET_PRIZE_NORMAL]: '7.15',
      [AdventureOptType.STEP_PRIZE]: '7.15',
      [AdventureOptType.NEW_PLAYER_PRIZE]: '7.15',
    },
  });
  static readonly RET_CHLG_OPER = message('7.15', 'pbAdventureOptRet');
  static readonly UPDATE_HUNT_INFO = message('7.16', 'pbAdventureInfo');
  static readonly REQ_RWD_PREVIEW = request('7.19', 'stReturnAdventurePrizeMaybe');
  static readonly RET_RWD_PREVIEW = message('7.19', 'stReturnAdventurePrizeMaybe');
}
