import type { ICmdCustomizer } from '#src/game/bry/netconnection/business/ICmdCustomizer';

export interface BagSlots {
  /** 1 the bag, 2 the warehouse. */
  btBagType: number;
  /** Cells open, at most possible, and bought. */
  btMaxSlots: number;
  nCanMaxSlots: number;
  nYBSlots: number;
}

/** The number of cells of one place. */
export class BagSlotsChangeCus implements ICmdCustomizer {
  customizeBody(body: netData.stCretPackCellCountS): BagSlots {
    const { btBagType, btBagCount, maxcount, buyCount } = body;
    return { btBagType, btMaxSlots: btBagCount, nCanMaxSlots: maxcount, nYBSlots: buyCount };
  }
}
