import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import { yuanzheng2UI } from '#src/gamePlay/ui/heroExpd/yuanzheng2UI';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';
import { Price } from '../price/Price';
import { showPrice } from '../price/showPrice';
import { HeroExpdCmd } from './HeroExpdCmd';

/** The constant that names the item which wakes the fallen. */
const awakening = 145;

/** The fallen are woken with an item. */
export class HExpdRelivePanel extends ManagerBase<yuanzheng2UI> {
  constructor() {
    super(yuanzheng2UI, 'yuanzheng.json');
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({
      btnUse: this.wake,
      btnCancel: this.closeMe,
      imgItem: () => this.price.explain(),
    });
  }

  override afterOpen(): void {
    this.refresh();
  }

  private get price(): Price {
    return Price.item(constantOf(awakening), 1);
  }

  refresh(): void {
    if (!this.isOpen) return;
    this.view.listHeros.array = SysRef.heroExpdManager.cardVec;
    showPrice(this.price, this.view.labItemNum, this.view.imgItem);
  }

  private wake(): void {
    if (this.price.enough) this.sendRpcNotice(HeroExpdCmd.REQ_USE_RELIVE_ITEM);
    else SendMsgTools.message('道具不足');
  }
}
