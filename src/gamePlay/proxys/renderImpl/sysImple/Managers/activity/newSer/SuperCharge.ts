import { chaozhileichongUI } from '#src/gamePlay/ui/activity/chaozhileichongUI';
import { SysRef } from '../../../SysRef';
import { ActivityType } from '../ActivityType';
import { NewSerType } from '../NewSerType';
import type { ActFrameManager } from '../shared/ActFrameManager';
import { ActivityImpl } from '../shared/ActivityImpl';
import { takenEntriesLast } from '../shared/entries';
import type { RechargeStep } from './SuperChargeBox';

/** Rewards for what is recharged during an event, in the window of a new server. */
export class SuperCharge extends ActivityImpl<chaozhileichongUI> {
  readonly SUB_TYPE = NewSerType.SUPER_CHARGE;

  constructor() {
    super(chaozhileichongUI, '', false);
  }

  get MAIN_TYPE(): number {
    return ActivityType.NEWSER;
  }

  get Master(): ActFrameManager {
    return SysRef.newSerManager;
  }

  protected override renderPanel(): void {
    this.showTimeLeft();
    const { listRwd } = this.view;
    const rmb = this._info!.dbindexvalue;
    const steps = this.entries.map((entry): RechargeStep => ({ ...entry, rmb }));
    listRwd.array = takenEntriesLast(listRwd, steps);
  }
}
