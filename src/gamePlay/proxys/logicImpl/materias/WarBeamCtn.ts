/*
 * Files war beam pieces in the shared slot index, so that one is found by its `equipInfo.index`;
 * an empty slot gives undefined.
 */
import type { ItemRecord } from './ItemRecord';
import { SlotContainer } from './SlotContainer';

/** The equipment of the war beam. */
export class WarBeamCtn extends SlotContainer {
  addWarBeamEquip(equip: ItemRecord): void {
    this.put(equip);
  }

  delWarBeamEquip(equip: ItemRecord): void {
    this.drop(equip);
  }

  getWarBeamEquip(pos: number): ItemRecord | undefined {
    return this.at(pos);
  }
}
