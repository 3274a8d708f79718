/*
 * Registers the request for another player's equipment under 2.16, and its answer under 2.17 with
 * its message type.
 */
import { message } from '#src/game/bry/netconnection/business/message';
import { request } from '#src/game/bry/netconnection/business/request';

/** Message codes of the other-player popup. */
export class PlayerInterCmd {
  static readonly EQUIP_INOF = request('2.16', 'stQueryViewRankPlayerEquipInfo', '2.17');
  static readonly INOF_BACK = message('2.17', 'stQueryViewRankPlayerEquipInfoRet');
}
