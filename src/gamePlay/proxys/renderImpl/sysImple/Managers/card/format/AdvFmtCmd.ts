import { message } from '#src/game/bry/netconnection/business/message';
import { request } from '#src/game/bry/netconnection/business/request';

/** Message codes of the line-ups of adventures. */
export class AdvFmtCmd {
  static readonly REQ_FORMAT = request('7.4', 'pbSetFullDataFormation', '7.5');
  static readonly MSG_FORMAT = message('7.5', 'pbFullDataFormationInfo');
  /** Who has fought in an adventure, and who is hired. */
  static readonly MSG_HEROES = message('2.33', 'stSyncHeroList');
}
