/*
 * Opens the purchase dialog of the main shop for an item and passes the confirmed order on.
 * `openByID` joins the table row with what was bought so far, refuses early where buying is
 * impossible, and otherwise leaves the rest to the inherited tip.
 */
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { SysRef } from '../../SysRef';
import { goodsOf, type ShopGoods } from './ShopGoods';
import { BuyTip } from './shared/BuyTip';
import { isSoldOut } from './shared/Goods';

/** Buys from the main shop. */
export class GoodTips extends BuyTip<ShopGoods> {
  protected override goodsOf = goodsOf;

  /** Offers the goods that bring an item; the function runs when some have been bought. */
  openByID(itemId: number, fun?: () => void): void {
    const [row] = TplTable.getTbl(TplType.SHOP).getTplUnits({ dwBaseId: itemId });
    if (!row) {
      SendMsgTools.message('找不到商品消息');
      return;
    }
    // The copy keeps `fun` and `srvData` out of the table's row.
    const record: ShopGoods = { ...row, srvData: SysRef.shopManager.getData(row.id), fun };
    const goods = goodsOf(record);
    // The limit is checked before the money, so only one message appears.
    if (isSoldOut(goods)) SendMsgTools.message('已没有购买次数');
    else if (!goods.price.enough) SendMsgTools.message(`${goods.price.name}不足`);
    else this.open(record);
  }

  protected override buy(goods: ShopGoods, count: number): void {
    SysRef.shopManager.reqBuy(goods, count);
  }
}
