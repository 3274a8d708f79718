/*
 * Files wing pieces in the shared slot index, so that one is found by its `equipInfo.index`; an
 * empty slot gives undefined.
 */
import type { ItemRecord } from './ItemRecord';
import { SlotContainer } from './SlotContainer';

/** The equipment of the wings. */
export class WingEquipCtn extends SlotContainer {
  addWingEquip(equip: ItemRecord): void {
    this.put(equip);
  }

  delWingEquip(equip: ItemRecord): void {
    this.drop(equip);
  }

  getWingEquip(pos: number): ItemRecord | undefined {
    return this.at(pos);
  }
}
