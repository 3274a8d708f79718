/*
 * Turns the server's message with the items of one place into the shape that the item handler
 * takes, converting each item with `ItemCus`.
 */
import type { ICmdCustomizer } from '#src/game/bry/netconnection/business/ICmdCustomizer';
import type { ItemRecord } from '../materias/ItemRecord';
import { ItemCus } from './ItemCus';

export interface BagRefresh {
  /** A `BagType`. */
  btPosition: number;
  btOpenCnt: number;
  dwSortCD: number;
  arItems: ItemRecord[];
}

/** All items of one place. */
export class BagRefreshCus implements ICmdCustomizer {
  customizeBody({ btPosition, btOpenCount, dwSortCD, items }: netData.stCretItems): BagRefresh {
    // Keeps the order of the items; an empty message gives an empty list.
    const arItems = items.map((item) => new ItemCus().customizeBody(item));
    return { btPosition, btOpenCnt: btOpenCount, dwSortCD, arItems };
  }
}
