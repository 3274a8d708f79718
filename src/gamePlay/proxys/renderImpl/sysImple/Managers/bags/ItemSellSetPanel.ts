import type { CheckBox, PointerInfo } from '#engine';
import { numbered } from '#engine';
import { BitTools } from '#src/game/bry/render/sysTools/utils/BitTools';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { zhuangbeichushouUI } from '#src/gamePlay/ui/bags/zhuangbeichushouUI';
import { ManagerBase } from '../ManagerBase';
import { ItemSellPanel } from './ItemSellPanel';
import { SellFilter } from './SellFilter';

/** Lets the player choose the qualities and stars of the equipment to sell. */
export class ItemSellSetPanel extends ManagerBase<zhuangbeichushouUI> {
  constructor() {
    super(zhuangbeichushouUI);
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({ btnCancel: this.closeMe, btnSell: this.sell, cAll: this.chooseAll });
    const { qualitySet, starSet } = SellFilter.read();
    choose(this.qualities, qualitySet);
    choose(this.stars, starSet);
  }

  /** A box that was the last one of its kind stays chosen. */
  override mouse_click({ chain }: PointerInfo): void {
    const box = [...this.qualities, ...this.stars].find((one) => chain.includes(one));
    if (!box) return;
    const { qualitySet, starSet } = this.filter;
    if (qualitySet && starSet) {
      this.filter.store();
      return;
    }
    box.selected = true;
    SendMsgTools.message('请至少选中一个品质与星级');
  }

  private get qualities(): CheckBox[] {
    const { cGreen, cBlue, cPurple, cOrange, cRed } = this.view;
    return [cGreen, cBlue, cPurple, cOrange, cRed];
  }

  private get stars(): CheckBox[] {
    return numbered(this.view, 'cStar');
  }

  private get filter(): SellFilter {
    return new SellFilter(bitsOf(this.qualities), bitsOf(this.stars));
  }

  /** Something is always chosen: without all the first of each kind. */
  private chooseAll(): void {
    const { selected } = this.view.cAll;
    for (const boxes of [this.qualities, this.stars]) choose(boxes, selected ? -1 : 1);
    this.filter.store();
  }

  private sell(): void {
    const { filter } = this;
    const items = [...MyLogicData.data.bag.items.values()].filter((item) => filter.accepts(item));
    if (items.length > 0) ItemSellPanel.getMe().open4Sell(items);
    else SendMsgTools.message('没有装备可出售');
    this.closeMe();
  }
}

function choose(boxes: readonly CheckBox[], bits: number): void {
  boxes.forEach((box, index) => {
    box.selected = BitTools.getBit(bits, index) === 1;
  });
}

function bitsOf(boxes: readonly CheckBox[]): number {
  return boxes.reduce((bits, { selected }, index) => BitTools.setBit(bits, index, selected), 0);
}
