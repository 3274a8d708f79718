import { chaozhileichongUI } from '#src/gamePlay/ui/activity/chaozhileichongUI';
import { SysRef } from '../../../SysRef';
import { ActivityType } from '../ActivityType';
import { NewSerType } from '../NewSerType';
import type { ActFrameManager } from '../shared/ActFrameManager';
import { ActivityImpl } from '../shared/ActivityImpl';
import { untakenFirst } from '../shared/entries';
import type { RechargeStep } from './SuperChargeBox';

/** Rewards for what is recharged during an event, in the window of a new server. */
export class SuperCharge extends ActivityImpl<chaozhileichongUI> {
  readonly SUB_TYPE = NewSerType.SUPER_CHARGE;

  private _showList: RechargeStep[] = [];

  constructor() {
    super(chaozhileichongUI, '', false);
  }

  get MAIN_TYPE(): number {
    return ActivityType.NEWSER;
  }

  get Master(): ActFrameManager {
    return SysRef.newSerManager;
  }

  override preOpen(): void {
    super.preOpen();
    this._showList = [];
  }

  /** What is taken stays in its place until the page is opened again. */
  protected override renderPanel(): void {
    this.showTimeLeft();
    const rmb = this._info!.dbindexvalue;
    const steps = this.entries.map((entry) => ({ ...entry, rmb }));
    const order = this._showList.map(({ tpl }) => tpl);
    this._showList = order.length
      ? steps.sort((a, b) => order.indexOf(a.tpl) - order.indexOf(b.tpl))
      : untakenFirst(steps);
    this.view.listRwd.array = this._showList;
  }
}
