import { SysRef } from '../../../SysRef';
import { ActivityType } from '../ActivityType';
import { SuperCharge } from '../newSer/SuperCharge';
import type { ActFrameManager } from '../shared/ActFrameManager';

/** Rewards for what is recharged during an event, in the window of the limited-time events. */
export class SuperChargeDerive extends SuperCharge {
  override get MAIN_TYPE(): number {
    return ActivityType.LIMIT;
  }

  override get Master(): ActFrameManager {
    return SysRef.limitManager;
  }
}
