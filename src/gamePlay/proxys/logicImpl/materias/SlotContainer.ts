/*
 * Keeps each item under two keys, its slot and its `i64Id`; `put` and `drop` change both, so
 * subclasses go through them to keep the two in step.
 */
import { Container } from './Container';
import type { ItemMap, ItemRecord } from './ItemRecord';

/** A container that also knows its items by a slot. */
export abstract class SlotContainer extends Container {
  private readonly slots: ItemMap = Object.create(null);

  protected at(slot: number | string): ItemRecord | undefined {
    return this.slots[slot];
  }

  protected put(item: ItemRecord): void {
    this.slots[this.slotOf(item)] = item;
    this.items.set(item.i64Id!, item);
  }

  protected drop(item: ItemRecord): void {
    // The slot is read from the item anew, so its `index` must still be the one it was put under.
    delete this.slots[this.slotOf(item)];
    this.items.delete(item.i64Id!);
  }

  protected slotOf(item: ItemRecord): number | string {
    return item.equipInfo!.index;
  }
}
