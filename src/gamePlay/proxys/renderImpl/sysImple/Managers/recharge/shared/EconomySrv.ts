import '../TestRechargeManager';
import { clock } from '#engine';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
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

  /** The same for the id of the goods; false for goods that do not exist. */
  static rechargeGoods(goodsId: number): boolean {
    const goods = TplTable.getTbl(TplType.RECHARGE).findTplInfo(goodsId);
    return goods !== null && EconomySrv.gotoPrepay(goods);
  }
}
