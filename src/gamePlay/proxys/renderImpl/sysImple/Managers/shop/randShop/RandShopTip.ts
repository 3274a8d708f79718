import { BuyTip } from '../shared/BuyTip';
import type { RandGoods } from './RandGoods';
import { RandShopCmd } from './RandShopCmd';

/** Buys from a random shop. */
export class RandShopTip extends BuyTip<RandGoods> {
  protected override goodsOf = (goods: RandGoods) => goods;

  /** The server sells by places: closes when other goods have come to this one. */
  checkPlace(type: number, goods: readonly RandGoods[]): void {
    if (!this.isOpen || this._info.type !== type) return;
    const { id, dwBaseId, dwCount, price } = this._info;
    const now = goods.find((one) => one.id === id);
    const same = now?.dwBaseId === dwBaseId && now.dwCount === dwCount && now.price.is(price);
    if (!same) this.closeMe();
  }

  protected override buy({ type, id }: RandGoods, buynum: number): void {
    const place = { shoptype: type, itemindex: id };
    this.sendRpcNotice(RandShopCmd.REQ_OPER, {
      querytype: RandShopCmd.OPER_BUY,
      ...place,
      buynum,
    });
  }
}
