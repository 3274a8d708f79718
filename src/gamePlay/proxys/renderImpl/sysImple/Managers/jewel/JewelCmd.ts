import { message } from '#src/game/bry/netconnection/business/message';
import { request } from '#src/game/bry/netconnection/business/request';

/** Message codes of the jewels. */
export class JewelCmd {
  static readonly REQ_INTENS = request('3.106', 'pbQueryIntensifyYiBao');
  static readonly RET_INTENS = message('3.107', 'pbQueryIntensifyYiBaoRet');
  static readonly REQ_RESOLVE = request('3.108', 'pbResolveYiBao');
  static readonly RET_RESOLVE = message('3.109', 'pbResolveYiBaoRet');
}
