import { BuyTip } from '../../../shop/shared/BuyTip';
import { buyEntry } from '../../shared/entries';
import type { AfkGoods } from './AfkGoods';

/** Buys for the coins of an event. */
export class ShopTip extends BuyTip<AfkGoods> {
  protected override goodsOf = (goods: AfkGoods) => goods;

  protected override buy({ tpl }: AfkGoods, count: number): void {
    buyEntry(tpl, count);
  }
}
