import { request } from '#src/game/bry/netconnection/business/request';

/** Message codes of the player's settings and of renaming. */
export class SetingCmd {
  static readonly REQ_CHANGE_CFG = request('2.27', 'stCretUserConfig');
  static readonly MSG_CFG = '2.27';
  static readonly REQ_RENAME = request('2.55', 'stQueryChangeName');
  static readonly RET_RENAME = '2.56';
}
