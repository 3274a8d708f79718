import { SysRef } from '../../../SysRef';
import { ActivityType } from '../ActivityType';
import { CardTable } from '../newSer/CardTable';
import type { ActFrameManager } from '../shared/ActFrameManager';

/** Summons with three heroes that come more often, in the window of the limited-time events. */
export class CardTableDerive extends CardTable {
  protected override readonly _id = 28;
  protected override readonly _targetid = 31;
  protected override readonly _giftid = 32;

  override get MAIN_TYPE(): number {
    return ActivityType.LIMIT;
  }

  override get Master(): ActFrameManager {
    return SysRef.limitManager;
  }
}
