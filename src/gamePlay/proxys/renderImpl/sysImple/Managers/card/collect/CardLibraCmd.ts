import { request } from '#src/game/bry/netconnection/business/request';

/** Message codes of the hero library. */
export class CardLibraCmd {
  static readonly MSG_INFO = '3.127';
  static readonly REQ_GET = request('3.128', 'stQueryGetHeroTujianPrize');
  static readonly RET_GET = '3.128';
}
