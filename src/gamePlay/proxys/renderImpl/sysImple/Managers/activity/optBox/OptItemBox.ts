import type { Sprite } from '#engine';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { ItemIconCell } from '../../item/ItemIconCell';
import { ItemTool } from '../../item/ItemTool';
import type { Slot } from './OptPack';

/** What was picked from a pool, or the place for it. */
export class OptItemBox extends ItemIconCell<Slot, { ctn: Sprite; add: Sprite }> {
  /** None as long as nothing was picked. */
  static getItem({ rwds, val }: Slot): ItemRecord | null {
    const entry = rwds.split('|').find((one) => Number(one.split('_')[2]) === val);
    return entry ? ItemTool.splitAsItem(entry) : null;
  }

  protected override showRecord(slot: Slot): void {
    const { ctn, add } = this.controls;
    const item = OptItemBox.getItem(slot);
    add.visible = !item;
    // A tap opens the choice, not the item's tip.
    if (item) this.showIcon(ctn, item).canOperate = false;
    else this.dropIcon();
  }
}
