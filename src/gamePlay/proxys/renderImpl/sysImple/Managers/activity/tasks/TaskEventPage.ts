import type { View } from '#engine';
import { SysRef } from '../../../SysRef';
import { ActivityType } from '../ActivityType';
import type { ActFrameManager } from '../shared/ActFrameManager';
import { ActivityImpl } from '../shared/ActivityImpl';
import type { TaskEvent } from './taskEvents';

/** Base of all pages of an event with tasks. */
export abstract class TaskEventPage<V extends View> extends ActivityImpl<V> {
  protected abstract readonly event: TaskEvent;

  get MAIN_TYPE(): number {
    return this.event.window;
  }

  get Master(): ActFrameManager {
    return this.MAIN_TYPE === ActivityType.NEWSER ? SysRef.newSerManager : SysRef.limitManager;
  }
}
