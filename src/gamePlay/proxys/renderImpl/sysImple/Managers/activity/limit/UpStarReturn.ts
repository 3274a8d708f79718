import { shengxingyouliUI } from '#src/gamePlay/ui/activity/shengxingyouliUI';
import { SysRef } from '../../../SysRef';
import { ActivityType } from '../ActivityType';
import { ActivityCmd } from '../cmd/ActivityCmd';
import type { ActFrameManager } from '../shared/ActFrameManager';
import { ActivityImpl } from '../shared/ActivityImpl';
import { entryOf, takenEntriesLast } from '../shared/entries';
import type { ActivitySubInfo } from '../tpl/ActivitySubTpl';
import { LimitType } from './LimitType';
import type { StarReward } from './UpStarBox';

/** Rewards for heroes that get a star during an event. */
export class UpStarReturn extends ActivityImpl<shengxingyouliUI> {
  readonly MAIN_TYPE = ActivityType.LIMIT;
  readonly SUB_TYPE = LimitType.UPSTAR;

  /** The stars that heroes have reached during the event. */
  private _data = new Set<number>();

  constructor() {
    super(shengxingyouliUI, '', false);
  }

  get Master(): ActFrameManager {
    return SysRef.limitManager;
  }

  override initManager(): void {
    super.initManager();
    this.hear(ActivityCmd.MSG_UPSTAR, ({ starlev }) => {
      this._data = new Set(starlev);
    });
  }

  protected override renderPanel(): void {
    this.showTimeLeft();
    const { listRwd } = this.view;
    listRwd.array = takenEntriesLast(listRwd, this.entries, 'subID');
  }

  protected override get entries(): StarReward[] {
    return this._info ? this._subTpls.map((tpl) => this.rewardOf(tpl, this._info!)) : [];
  }

  private rewardOf(tpl: ActivitySubInfo, info: netData.stQueryDetailOAInfo_RET): StarReward {
    const { param1, param2, subID, limitCnt } = tpl;
    const canGet = [...this._data].some((stars) => stars >= param1 && stars <= param2);
    const once = limitCnt === 1 && info.infos.length > 0 && entryOf(tpl, info).hasGet;
    const detail = info.infos.find(({ subid }) => subid === subID);
    const count = limitCnt === 1 ? Number(once) : (detail?.nAwardedTime ?? 0);
    return { tpl, canGet, hasGet: info.infos.length > 0 && count >= limitCnt, count };
  }
}
