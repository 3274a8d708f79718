import { create } from '#engine';
import { xianshizhuUI } from '#src/gamePlay/ui/activity/xianshizhuUI';
import { BtnID } from '../../funEntrance/BtnID';
import { RDType } from '../../Others/RDType';
import { ActivityType } from '../ActivityType';
import { OptBoxManager } from '../optBox/OptBoxManager';
import { EventFrameManager } from '../shared/EventFrameManager';
import { LimitType } from './LimitType';

/** The window of the limited-time events. */
export class LimitManager extends EventFrameManager<xianshizhuUI> {
  readonly MainID = [ActivityType.LIMIT];
  readonly ButtonID = BtnID.LIMIT;
  readonly RdType = RDType.LIMIT;
  protected readonly warnsOf = LimitType.AFK_SHOP;

  constructor() {
    super(xianshizhuUI);
  }

  override initManager(): void {
    super.initManager();
    create(OptBoxManager, ActivityType.LIMIT, LimitType.OPT_BOX, this);
  }
}
