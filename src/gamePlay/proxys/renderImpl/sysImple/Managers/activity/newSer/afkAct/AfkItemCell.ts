import { GoodsCell } from '../../../shop/shared/GoodsCell';
import type { AfkGoods } from './AfkGoods';
import { ShopTip } from './ShopTip';

/** Something that the shop of an event sells for its coins. */
export class AfkItemCell extends GoodsCell<AfkGoods> {
  protected override goodsOf = (goods: AfkGoods) => goods;

  protected override choose(goods: AfkGoods): void {
    ShopTip.getMe().open(goods);
  }
}
