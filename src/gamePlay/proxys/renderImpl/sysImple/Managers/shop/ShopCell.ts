import type { Picture } from '#engine';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { GoodTips } from './GoodTips';
import { goodsOf, type ShopGoods } from './ShopGoods';
import { GoodsCell, type GoodsControls } from './shared/GoodsCell';

interface Controls extends GoodsControls {
  imgLadder: Picture;
}

/** The pictures for what only some ranks of the ladder may buy. */
const ladderMarks = ['xiangou0.png', 'xiangou1.png', 'xiangou2.png'];

/** Something that the main shop sells. */
export class ShopCell extends GoodsCell<ShopGoods, Controls> {
  protected override goodsOf = goodsOf;

  protected override showRecord(goods: ShopGoods): void {
    super.showRecord(goods);
    const mark = ladderMarks[goods.reqLadder];
    this.controls.imgLadder.skin = mark ? ResLoader.getFullResUrl('uiClip', 'shop', mark) : '';
  }

  protected override choose(goods: ShopGoods): void {
    GoodTips.getMe().open(goods);
  }
}
