import { BagVK } from './BagVK';
import type { ItemRecord, OwnedItems } from './ItemRecord';
import { expired as isExpired } from './itemState';
import { Record } from './Record';

export interface ContainerValues {
  [BagVK.ITEMS]: OwnedItems;
  /** Absent until the server has told them. */
  [BagVK.MAX_GRID]?: number;
  [BagVK.USED_GRID]?: number;
}

/**
 * Items of one place by their owned ids. Who changes the items keeps the count of used cells.
 */
export class Container<V extends ContainerValues = ContainerValues> extends Record<V> {
  /** Ids of items that the tables lack: all that is known is that each fills a cell. */
  unknown = new Set<netData.Id>();

  constructor() {
    super();
    this.sv(BagVK.ITEMS, new Map());
  }

  get items(): OwnedItems {
    return this.v(BagVK.ITEMS);
  }

  get maxGrid(): number | undefined {
    return this.v(BagVK.MAX_GRID);
  }

  get usedGrid(): number | undefined {
    return this.v(BagVK.USED_GRID);
  }

  get leftGrid(): number {
    return this.maxGrid! - this.usedGrid!;
  }

  get full(): boolean {
    return this.maxGrid! <= this.usedGrid!;
  }

  /**
   * Sum of the counts. `boundType` -1 takes every item, 0 the unbound and 1 the bound ones;
   * `expired` the same for expiry.
   */
  getItemCountByBaseId(baseId: number | string, boundType = -1, expired = 0): number {
    const items = this.getItemsByBaseId(baseId, boundType, expired) ?? [];
    return items.reduce((sum, item) => sum + item.dwCount!, 0);
  }

  getItemByBaseId(baseId: number | string, boundType = -1, expired = 0): ItemRecord | undefined {
    return this.getItemsByBaseId(baseId, boundType, expired)?.[0];
  }

  getItemsByBaseId(baseId: number | string, boundType = -1, expired = 0): ItemRecord[] | null {
    const items = [...this.items.values()].filter((item) => item.dwBaseId === Number(baseId));
    return filterItems(items, boundType, expired);
  }
}

/** The items that pass both filters; see `getItemCountByBaseId`. */
export function filterItems(items: ItemRecord[], boundType: number, expired: number): ItemRecord[] {
  return items.filter(
    (item) =>
      (boundType === -1 || Boolean(item.btBinding) === (boundType !== 0)) &&
      (expired === -1 || Number(isExpired(item)) === expired),
  );
}
