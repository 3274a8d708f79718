import { ItemType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/item/ItemType';
import { BagVK } from './BagVK';
import { Container, type ContainerValues, filterItems } from './Container';
import type { ItemRecord } from './ItemRecord';
import { available } from './itemState';

interface BagValues extends ContainerValues {
  [BagVK.YB_GRID]?: number;
  [BagVK.CAN_MAX_GRID]?: number;
}

type Index = Map<number, ItemRecord[]>;

/**
 * A bag, with indexes by template id and by item type. Who changes its items keeps the indexes:
 * every item stands in one list of each, and no list is empty.
 */
export class Bag extends Container<BagValues> {
  private readonly byBaseId: Index = new Map();
  private readonly byType: Index = new Map();

  constructor(maxCount: number) {
    super();
    this.sv(BagVK.MAX_GRID, maxCount);
  }

  /** Cells bought. */
  get ybGrid(): number | undefined {
    return this.v(BagVK.YB_GRID);
  }

  get canMaxGrid(): number | undefined {
    return this.v(BagVK.CAN_MAX_GRID);
  }

  /** Null when the bag has no item of the template. */
  override getItemsByBaseId(
    baseId: number | string,
    boundType = -1,
    expired = 0,
  ): ItemRecord[] | null {
    const items = this.byBaseId.get(Number(baseId));
    return items ? filterItems(items, boundType, expired) : null;
  }

  /** Null when the bag has no item of the type. */
  getItemsByType(type: number, expired = 0): ItemRecord[] | null {
    const items = this.byType.get(type);
    return items ? filterItems(items, -1, expired) : null;
  }

  hasItemByBaseId(baseId: number | string): boolean {
    return [...this.items.values()].some((item) => item.dwBaseId === Number(baseId));
  }

  getCookersOfIndex(equipIndex: number, av = 1): ItemRecord[] | undefined {
    const cookers = this.getItemsByType(ItemType.COOKER);
    if (!cookers?.length) return undefined;
    return cookers.filter(
      (item) => item.equipInfo?.index === equipIndex && (av !== 1 || available(item)),
    );
  }

  resetItemRef(): void {
    this.byBaseId.clear();
    this.byType.clear();
  }

  /** Adds an item to the indexes, or puts its newer record in the place of the old one. */
  updateRef(item: ItemRecord, add: boolean): void {
    for (const [index, key] of this.placesOf(item)) {
      const items = index.get(key) ?? [];
      index.set(key, items);
      const at = add ? items.length : items.findIndex((one) => one.i64Id === item.i64Id);
      if (at >= 0) items[at] = item;
    }
  }

  delRef(item: ItemRecord): void {
    for (const [index, key] of this.placesOf(item)) {
      const items = index.get(key) ?? [];
      const at = items.findIndex((one) => one.i64Id === item.i64Id);
      if (at >= 0) items.splice(at, 1);
      if (items.length === 0) index.delete(key);
    }
  }

  private placesOf(item: ItemRecord): [Index, number][] {
    return [
      [this.byBaseId, item.dwBaseId],
      [this.byType, item.baseInfo!.type],
    ];
  }
}
