import { GoodsCell } from '../shared/GoodsCell';
import type { RandGoods } from './RandGoods';
import { RandShopTip } from './RandShopTip';

/** Something that a random shop sells. */
export class RandShopCell extends GoodsCell<RandGoods> {
  protected override goodsOf = (goods: RandGoods) => goods;

  protected override choose(goods: RandGoods): void {
    RandShopTip.getMe().open(goods);
  }
}
