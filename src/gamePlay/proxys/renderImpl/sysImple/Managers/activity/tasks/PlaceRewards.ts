import { dianshichengjin2UI } from '#src/gamePlay/ui/activity/dianshichengjin2UI';
import { ItemTool } from '../../item/ItemTool';
import type { Band } from '../../rank/shared/bands';
import type { ActivityState } from '../shared/ActivityImpl';
import type { ActivitySubInfo } from '../tpl/ActivitySubTpl';
import { TaskEventPage } from './TaskEventPage';

/** Base of the popups that tell what the places of an event's ranking are rewarded with. */
export abstract class PlaceRewards extends TaskEventPage<dianshichengjin2UI> {
  constructor() {
    super(dianshichengjin2UI, '', false);
  }

  get SUB_TYPE(): number {
    return this.event.ranking!.kind;
  }

  override initPanel(): void {
    this.place({ friend: this.Master });
  }

  protected override updateInfo(body: ActivityState): void {
    super.updateInfo(body);
    this.leaveIfOver(body);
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
  protected override tellWindow(): void {}
}

const rewardsOf = ({ rwd0 }: ActivitySubInfo) => ItemTool.splitAsItems(rwd0, '|', ':');

function bandOf(row: ActivitySubInfo): Band {
  const { param1, param2 } = row;
  const rankDesc = param1 === param2 ? undefined : `${param1}-${param2}`;
  return { rank: param2, rankDesc, rwds: rewardsOf(row) };
}
