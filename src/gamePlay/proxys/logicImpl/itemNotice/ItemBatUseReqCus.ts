import type { ICmdCustomizer } from '#src/game/bry/netconnection/business/ICmdCustomizer';

interface BatchUse {
  i64ID: netData.Id;
  nCnt: number;
}

/** The request to use many of a stack. */
export class ItemBatUseReqCus implements ICmdCustomizer {
  customizeBody({ i64ID, nCnt }: BatchUse): netData.stBatchUseItem {
    return { nItemID: i64ID, nItemNum: nCnt };
  }
}
