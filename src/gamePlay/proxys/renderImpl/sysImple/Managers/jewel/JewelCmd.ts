/*
 * Pairs each request of the jewels with its answer: the third argument of a `deed` is the code of
 * the `message` below it.
 */
import { message } from '#src/game/bry/netconnection/business/message';
import { deed } from '#src/game/bry/netconnection/business/request';

/** Message codes of the jewels. */
export class JewelCmd {
  static readonly REQ_INTENS = deed('3.106', 'pbQueryIntensifyYiBao', '3.107');
  static readonly RET_INTENS = message('3.107', 'pbQueryIntensifyYiBaoRet');
  static readonly REQ_RESOLVE = deed('3.108', 'pbResolveYiBao', '3.109');
  static readonly RET_RESOLVE = message('3.109', 'pbResolveYiBaoRet');
}
