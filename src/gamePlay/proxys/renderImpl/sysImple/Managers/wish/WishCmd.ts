import { request } from '#src/game/bry/netconnection/business/request';

/** Message codes of hero conversion. */
export class WishCmd {
  static readonly REQ_TRANS = request('3.102', 'pbExchangeHero');
  static readonly RET_TRANS = '3.103';
  static readonly MSG_TRANS = '3.104';
}
