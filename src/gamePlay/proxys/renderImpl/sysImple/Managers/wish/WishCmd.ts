/*
 * Names the exchange request and the two messages about it: the result, and an offer that still
 * waits for a decision.
 */
import { message } from '#src/game/bry/netconnection/business/message';
import { deed } from '#src/game/bry/netconnection/business/request';

/** Message codes of hero conversion. */
export class WishCmd {
  static readonly REQ_TRANS = deed('3.102', 'pbExchangeHero', ['3.103', '3.104']);
  static readonly RET_TRANS = message('3.103', 'pbExchangeHeroRet');
  static readonly MSG_TRANS = message('3.104', 'pbUnSavedExchangeHero');
}
