import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { zixuanlibao1UI } from '#src/gamePlay/ui/activity/zixuanlibao1UI';
import { TipsBase } from '../../tips/TipsBase';
import { OptItemBox } from './OptItemBox';
import { type OptPack, type Slot, slotsOf } from './OptPack';

/** The player picks what a pack is to have in it. */
export class OptBoxTip extends TipsBase<OptPack, zixuanlibao1UI> {
  private slots: Slot[] = [];

  constructor() {
    super(zixuanlibao1UI);
  }

  override initPanel(): void {
    const { listItem1, listItem2 } = this.view;
    this.place({ free: true });
    this.onClick({ btnCancel: this.closeMe, btnGet: this.goOn });
    listItem1.selectHandler = () => this.showPool();
    listItem2.selectHandler = (index) => this.pick(index);
  }

  override renderInfo(): void {
    const { rTpl, man } = this._info;
    const { listItem1 } = this.view;
    this.slots = slotsOf(rTpl, man.getVal(rTpl.id));
    listItem1.array = this.slots;
    listItem1.selectedIndex = 0;
    this.showPool();
  }

  /** What was picked is kept, however the window is closed. */
  override afterClose(): void {
    const picks = [0, 0, 0];
    for (const { column, val } of this.slots) picks[column] = val;
    this._info.man.setVal(this._info.rTpl.id, picks);
    this.view.listItem1.selectedIndex = -1;
  }

  private get slot(): Slot | undefined {
    return this.slots[this.view.listItem1.selectedIndex];
  }

  private showPool(): void {
    const { slot } = this;
    if (!slot) return;
    const { listItem2 } = this.view;
    listItem2.array = slot.rwds.split('|').map((_, place) => ({ ...slot, val: place + 1 }));
    listItem2.selectedIndex = slot.val - 1;
    this.describe(slot);
  }

  private pick(index: number): void {
    const { slot } = this;
    if (!slot || index < 0) return;
    slot.val = index + 1;
    this.view.listItem1.refresh();
    this.describe(slot);
  }

  private describe(slot: Slot): void {
    const { baseInfo } = OptItemBox.getItem(slot) ?? {};
    this.view.labName.text = baseInfo?.name ?? '请选择你的奖励';
    this.view.htmlDesc.innerHTML = StrTools.formatHTML(baseInfo?.desc ?? '');
  }

  private goOn(): void {
    const { listItem1 } = this.view;
    if (listItem1.selectedIndex < this.slots.length - 1) listItem1.selectedIndex++;
    else this.closeMe();
  }
}
