import type { Box, Label, Sprite } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { SysRef } from '../../SysRef';
import { ItemIconCell } from '../item/ItemIconCell';
import { ItemTool } from '../item/ItemTool';
import { shortName } from '../item/shortName';
import type { MythGoods } from '../mythShop/MythShopTpl';
import { Price } from '../price/Price';
import { showPrice } from '../price/showPrice';
import { HeroExpdCmd } from './HeroExpdCmd';

export interface GoodsRow {
  offer: netData.stRsGoods;
  tpl: MythGoods;
  /** The player stands in the shop. */
  open: boolean;
}

interface Controls {
  imgBg: Box;
  labName: Label;
  imgDis: Sprite;
  labDis: Label;
  imgSold: Sprite;
  btnBuy: ScaleButton;
  boxPrice: Sprite;
  imgCoin: IconApe;
  labCost: Label;
}

/** Something that a shop of the expedition sells. */
export class HExpdGoodsCell extends ItemIconCell<GoodsRow, Controls> {
  override built(): void {
    super.built();
    this.controls.btnBuy.on('click', this, this.buy);
  }

  protected override showRecord({ offer, tpl, open }: GoodsRow): void {
    const { imgBg, labName, imgDis, labDis, imgSold, btnBuy, boxPrice } = this.controls;
    const { imgCoin, labCost } = this.controls;
    const item = ItemTool.splitAsItem(tpl.goodsInfo);
    const price = Price.coin(tpl.costType, tpl.costNum);
    this.showIcon(imgBg, item);
    this.showName(labName, item, shortName);
    imgDis.visible = tpl.discount !== '0';
    labDis.text = tpl.discount;
    imgSold.visible = offer.bBuy;
    btnBuy.visible = boxPrice.visible = !offer.bBuy;
    btnBuy.disabled = !open;
    showPrice(price, labCost, imgCoin, { onlyNeeded: true });
  }

  private buy(): void {
    const { offer } = this.dataSource!;
    SysRef.sendRpcNotice(HeroExpdCmd.REQ_BUY_ITEM, { goodsID: offer.i64Id, giveup: false });
  }
}
