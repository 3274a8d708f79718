import { yunshigenghuanUI } from '#src/gamePlay/ui/fate/yunshigenghuanUI';
import { SysRef } from '../../SysRef';
import { placeChoice } from '../item/placeChoice';
import { ManagerBase } from '../ManagerBase';
import type { Fortune } from './shared/Fortune';

/** The fortunes that can go into a hero's cell, and the one that is in it. */
export class FateEquipTip extends ManagerBase<yunshigenghuanUI> {
  private pos = 0;
  private worn: Fortune | null = null;

  constructor() {
    super(yunshigenghuanUI, 'zhanbu.json');
  }

  choose(pos: number, worn: Fortune | null = null): void {
    this.pos = pos;
    this.worn = worn;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override afterOpen(): void {
    const { boxEquip, listBag } = this.view;
    boxEquip.dataSource = this.worn;
    listBag.array = SysRef.fateManager.BagInfo.list.filter(({ tpl }) => !tpl.isExpProp);
    placeChoice(this.view, !!this.worn);
  }

  isWorn({ data }: Fortune): boolean {
    return data.onlyId === this.worn?.data.onlyId;
  }

  /** Takes the worn fortune off; any other one goes into the cell. */
  operate(fortune: Fortune): void {
    // A second tap finds the window on its way out.
    if (!this.isOpen) return;
    const { onlyId } = fortune.data;
    if (this.isWorn(fortune)) SysRef.fateManager.reqTakeOff(onlyId);
    else SysRef.fateManager.reqTakeOn(onlyId, this.pos);
    this.closeMe();
  }
}
