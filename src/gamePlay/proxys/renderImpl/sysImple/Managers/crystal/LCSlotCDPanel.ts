import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import { yuanlishuijing4UI } from '#src/gamePlay/ui/crystal/yuanlishuijing4UI';
import { ManagerBase } from '../ManagerBase';
import { Price } from '../price/Price';
import { showPrice } from '../price/showPrice';
import { LevCrystalCmd, payment } from './LevCrystalCmd';

/** Ends the rest of an empty slot for a price. */
export class LCSlotCDPanel extends ManagerBase<yuanlishuijing4UI> {
  private slot = 0;

  constructor() {
    super(yuanlishuijing4UI, 'yuanlishuijing.json');
  }

  open4Reset(slot: number): void {
    this.slot = slot;
    this.openMe();
  }

  override initPanel(): void {
    const { labItem, imgItem, labRes, imgRes } = this.view;
    this.place({ free: true });
    showPrice(Price.item(constantOf(256), constantOf(243)), labItem, imgItem);
    showPrice(Price.coin(constantOf(257), constantOf(244)), labRes, imgRes);
    this.onClick({
      btnCancel: this.closeMe,
      btnItemRefresh: () => this.refresh(payment.items),
      btnResRefresh: () => this.refresh(payment.money),
    });
  }

  private refresh(fromType: number): void {
    if (!this.isOpen) return;
    this.sendRpcNotice(LevCrystalCmd.REQ_RESET_SLOT_CD, { fromType, index: this.slot });
    this.closeMe();
  }
}
