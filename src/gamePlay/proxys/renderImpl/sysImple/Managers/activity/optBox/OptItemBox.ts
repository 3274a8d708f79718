import type { Sprite } from '#engine';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { ItemIconCell } from '../../item/ItemIconCell';
import { itemOf } from '../../item/itemOf';
import type { Slot } from './OptPack';

/** What was picked from a pool, or the place for it. */
export class OptItemBox extends ItemIconCell<Slot, { ctn: Sprite; add: Sprite }> {
  /** None as long as nothing was picked. */
  static getItem({ rwds, val }: Slot): ItemRecord | null {
    const entries = rwds.split('|').map((entry) => entry.split('_').map(Number));
    const [id, count] = entries.find(([, , place]) => place === val) ?? [];
    return id ? itemOf(id, count) : null;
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
