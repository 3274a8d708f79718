import { dianshichengjin2UI } from '#src/gamePlay/ui/activity/dianshichengjin2UI';
import { ItemTool } from '../../item/ItemTool';
import type { Band } from '../../rank/shared/bands';
import type { ActFrameManager } from '../shared/ActFrameManager';
import { ActivityImpl } from '../shared/ActivityImpl';
import type { ActivitySubInfo } from '../tpl/ActivitySubTpl';
import type { TaskEvent } from './taskEvents';
import { windowOf } from './windowOf';

/** Base of the popups that tell what the places of an event's ranking are rewarded with. */
export abstract class PlaceRewards extends ActivityImpl<dianshichengjin2UI> {
  protected abstract readonly event: TaskEvent;

  constructor() {
    super(dianshichengjin2UI, 'dianshichengjin2', '', false);
  }

  get MAIN_TYPE(): number {
    return this.event.window;
  }

  get SUB_TYPE(): number {
    return this.event.ranking!.kind;
  }

  get Master(): ActFrameManager {
    return windowOf(this.event);
  }

  override initPanel(): void {
    this.place({ friend: this.Master });
    this.onClick({ btnClose: this.closeMe });
  }

  protected override renderPanel(): void {
    const { view, _subTpls: rows } = this;
    const { rank } = this._info!;
    const own = rows.findLast(({ param1, param2 }) => param1 <= rank && rank <= param2);
    view.listRank.array = rows.map(bandOf);
    view.labMyRank.text = rank > 0 ? rank : '未上榜';
    view.listMyRwd.array = own ? rewardsOf(own) : [];
  }

  /** Nothing waits here. */
  protected override checkTip(): void {}
}

const rewardsOf = ({ rwd0 }: ActivitySubInfo) => ItemTool.splitAsItems(rwd0, '|', ':');

function bandOf(row: ActivitySubInfo): Band {
  const { param1, param2 } = row;
  const rankDesc = param1 === param2 ? undefined : `${param1}-${param2}`;
  return { rank: param2, rankDesc, rwds: rewardsOf(row) };
}
