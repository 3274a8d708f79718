import '../TestRechargeManager';
import { clock } from '#engine';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { type GoodsTpl, PfApi } from '#src/pf/PfApi';

/** Milliseconds in which a second tap buys nothing. */
const pause = 1500;

/** The one way to buy something for money. What was bought arrives from the server by itself. */
export class EconomySrv {
  private static lastCall = Number.NEGATIVE_INFINITY;

  /** Hands the goods to the publisher; false right after another purchase, or where none is possible. */
  static gotoPrepay(goodsTpl: GoodsTpl): boolean {
    if (clock.now - EconomySrv.lastCall <= pause) return false;
    EconomySrv.lastCall = clock.now;
    if (BRYRender._this.framework.getProperty('system.recharge') !== 'true') return false;
    PfApi.getMe().checkRecharge(goodsTpl);
    return true;
  }
}
