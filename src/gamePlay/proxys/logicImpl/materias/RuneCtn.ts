/*
 * Gives the slot operations of `SlotContainer` rune names; a position without a rune yields
 * undefined, which is how `isWearing` tells.
 */
import type { ItemRecord } from './ItemRecord';
import { SlotContainer } from './SlotContainer';

/** The worn runes. */
export class RuneCtn extends SlotContainer {
  addRune(rune: ItemRecord): void {
    this.put(rune);
  }

  delRune(rune: ItemRecord): void {
    this.drop(rune);
  }

  getRune(pos: number): ItemRecord | undefined {
    return this.at(pos);
  }

  isWearing(pos: number): boolean {
    return this.getRune(pos) !== undefined;
  }
}
