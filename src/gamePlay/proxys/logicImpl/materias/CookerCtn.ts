/*
 * Files cookers under text keys made of formation index and equipment slot, such as 2_5. slotOf
 * makes the key from an item, getCooker from two numbers, and both must use the same form or
 * lookups would miss.
 */
import { BagType } from '../types/BagType';
import type { ItemRecord } from './ItemRecord';
import { SlotContainer } from './SlotContainer';

/** The cookers, by formation index and equipment slot. */
export class CookerCtn extends SlotContainer {
  addCooker(cooker: ItemRecord): void {
    this.put(cooker);
  }

  delCooker(cooker: ItemRecord): void {
    this.drop(cooker);
  }

  getCooker(fmtIndex: number, equipIndex: number): ItemRecord | undefined {
    return this.at(`${fmtIndex}_${equipIndex}`);
  }

  getCookerByLoc(loc: number, equipIndex: number): ItemRecord | undefined {
    return this.getCooker(this.loc2FmtType(loc), equipIndex);
  }

  /** The formation index that a position stands for, -1 for none. */
  loc2FmtType(loc: number): number {
    // Counts from COOKER_SOR, so that position gives 0 and the next one 1. The BagType values up
    // to COOKER_SIN must therefore stay in formation order without gaps.
    const isCooker = loc >= BagType.COOKER_SOR && loc <= BagType.COOKER_SIN;
    return isCooker ? loc - BagType.COOKER_SOR : -1;
  }

  /**
   * The item needs its Location and equipInfo before it is added or removed. A position outside
   * the cooker range gives a key that begins with -1.
   */
  protected override slotOf(item: ItemRecord): string {
    return `${this.loc2FmtType(item.Location!.btLocation)}_${item.equipInfo!.index}`;
  }
}
