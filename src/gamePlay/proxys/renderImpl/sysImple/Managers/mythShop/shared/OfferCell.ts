import type { Box, Label, Sprite } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { SysRef } from '../../../SysRef';
import { ItemIconCell } from '../../item/ItemIconCell';
import { ItemTool } from '../../item/ItemTool';
import { shortName } from '../../item/shortName';
import { Price } from '../../price/Price';
import { showPrice } from '../../price/showPrice';
import { MythShopCmd } from '../MythShopCmd';
import type { Offer } from './Offer';

interface Controls {
  imgBg: Box;
  imgDiscount: Sprite;
  labDiscount: Label;
  labName: Label;
  btnBuy: ScaleButton;
  imgMoneyType: IconApe;
  labCost: Label;
  imgSold: Sprite;
}

/** Something that is sold once. */
export class OfferCell extends ItemIconCell<Offer, Controls> {
  override built(): void {
    super.built();
    this.controls.btnBuy.on('click', this, () => this.buy(this.dataSource!));
  }

  protected buy({ insData, tpl }: Offer): void {
    SysRef.sendRpcNotice(MythShopCmd.REQ_BUY_GOODS, { nType: tpl.type, i64Id: insData.i64Id });
  }

  protected override showRecord({ insData, tpl }: Offer): void {
    const { imgBg, imgDiscount, labDiscount, labName, btnBuy, imgSold, ...cost } = this.controls;
    const item = ItemTool.splitAsItem(tpl.goodsInfo);
    this.showIcon(imgBg, item).gray = insData.bBuy;
    this.showName(labName, item, shortName);
    imgDiscount.visible = tpl.discount !== '0';
    labDiscount.text = tpl.discount;
    btnBuy.visible = !insData.bBuy;
    imgSold.visible = insData.bBuy;
    const price = Price.coin(tpl.costType, tpl.costNum);
    showPrice(price, cost.labCost, cost.imgMoneyType, { onlyNeeded: true });
  }
}
