import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { ItemTool } from '../item/ItemTool';
import { ownedOf } from '../item/ownedOf';
import { QualityType } from '../item/QualityType';
import { MessageBox } from '../messageBox/MessageBox';
import type { Offer } from './shared/Offer';
import { OfferCell } from './shared/OfferCell';

/** Something that the mystic shop sells. */
export class MythShopCell extends OfferCell {
  protected override buy(offer: Offer): void {
    const item = ItemTool.splitAsItem(offer.tpl.goodsInfo);
    const { name = '', quality = 0 } = item.baseInfo ?? {};
    const question =
      `是否购买${RTTool.cStr(name, QualityType.getColor(quality))}(拥有` +
      `${RTTool.cStr(StrTools.getCurrencyStr(ownedOf(item)), textColor.good)})?`;
    MessageBox.showMsg(question, () => super.buy(offer));
  }
}
