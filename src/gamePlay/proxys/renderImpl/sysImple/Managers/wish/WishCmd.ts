import { message } from '#src/game/bry/netconnection/business/message';
import { request } from '#src/game/bry/netconnection/business/request';

/** Message codes of hero conversion. */
export class WishCmd {
  static readonly REQ_TRANS = request('3.102', 'pbExchangeHero');
  static readonly RET_TRANS = message('3.103', 'pbExchangeHeroRet');
  static readonly MSG_TRANS = message('3.104', 'pbUnSavedExchangeHero');
}
