import type { ICmdCustomizer } from '#src/game/bry/netconnection/business/ICmdCustomizer';
import type { ItemRecord } from '../materias/ItemRecord';
import { ItemCus } from './ItemCus';

export interface ItemUpdate {
  /** A `BagType`. */
  btPosition: number;
  item: ItemRecord | null;
  /** What the bag held before. */
  oldItem?: ItemRecord;
}

/** An item that was added or changed. */
export class ItemUpdateCus implements ICmdCustomizer {
  customizeBody({ btPosition, item }: netData.stCretUpdateItem): ItemUpdate {
    return { btPosition, item: item && new ItemCus().customizeBody(item) };
  }
}
