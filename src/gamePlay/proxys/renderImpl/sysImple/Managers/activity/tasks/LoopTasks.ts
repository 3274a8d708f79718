import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import { ActivityCmd } from '../cmd/ActivityCmd';
import { EventTasks } from './EventTasks';

/**
 * Base of the pages of events that come back. The server tells by itself which of them run and how
 * often the player has done it, and some give something elsewhere as long as they run.
 */
export abstract class LoopTasks extends EventTasks {
  private _dbindexvalue = 0;
  private runs = false;

  override initManager(): void {
    super.initManager();
    this.hear(ActivityCmd.RET_LOOPEVENT_INFO, this.takeLoops);
  }

  /** The count of an event that is over stays. */
  private takeLoops({ info }: netData.stLoopEventInfo): void {
    const own = info.find(({ type }) => type === this.event.loop);
    this.runs = !!own;
    if (own) this._dbindexvalue = own.num;
  }

  protected override get count(): number {
    return this._dbindexvalue;
  }

  protected get bonus(): number {
    return this.runs ? constantOf(this.event.bonus!) : 0;
  }
}
