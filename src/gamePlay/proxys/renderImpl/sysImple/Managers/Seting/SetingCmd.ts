/*
 * Ties each request to its answer: settings go out and come back under 2.27, while a rename leaves
 * as 2.55 and is answered by 2.56.
 */
import { message } from '#src/game/bry/netconnection/business/message';
import { claim, deed } from '#src/game/bry/netconnection/business/request';

/** Message codes of the player's settings and of renaming. */
export class SetingCmd {
  static readonly REQ_CHANGE_CFG = claim('2.27', 'stCretUserConfig', '2.27');
  static readonly MSG_CFG = message('2.27', 'stCretUserConfig');
  static readonly REQ_RENAME = deed('2.55', 'stQueryChangeName', '2.56');
  static readonly RET_RENAME = message('2.56', 'stQueryChangeNameRet');
}
