import { dianshichengjinUI } from '#src/gamePlay/ui/activity/dianshichengjinUI';
import { openManager } from '../../../openManager';
import { SysRef } from '../../../SysRef';
import { takenEntriesLast } from '../shared/entries';
import type { EventTask } from './PointGoldBox';
import { TaskEventPage } from './TaskEventPage';

/** Base of the pages with tasks that count how often the player does something during an event. */
export abstract class EventTasks extends TaskEventPage<dianshichengjinUI> {
  constructor() {
    super(dianshichengjinUI, '', false);
  }

  get SUB_TYPE(): number {
    return this.event.kind;
  }

  override initPanel(): void {
    super.initPanel();
    const { view, event } = this;
    const { ranking } = event;
    view.btnRank.visible = view.btnRwd.visible = !!ranking;
    if (!ranking) {
      view.listRwd.height = view.height - 2 * view.listRwd.y;
      return;
    }
    this.onClick({
      btnRank: () => openManager(SysRef[ranking.rewards]),
      btnRwd: () => openManager(SysRef[ranking.list]),
    });
  }

  override afterClose(): void {
    const { ranking } = this.event;
    if (!ranking) return;
    SysRef[ranking.rewards]?.closeMe();
    SysRef[ranking.list]?.closeMe();
  }

  /** How often the player has done it. */
  protected get count(): number {
    return this._info!.dbindexvalue;
  }

  protected override renderPanel(): void {
    this.showTimeLeft();
    const { count, view } = this;
    const { screen } = this.event;
    const tasks = this.entries.map((entry): EventTask => ({ ...entry, screen, count }));
    view.listRwd.array = takenEntriesLast(view.listRwd, tasks);
  }
}
