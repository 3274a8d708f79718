import { SysRef } from '../../../SysRef';
import { ActivityType } from '../ActivityType';
import type { ActFrameManager } from '../shared/ActFrameManager';
import type { TaskEvent } from './taskEvents';

/** The window in which an event has its pages. */
export function windowOf({ window }: TaskEvent): ActFrameManager {
  return window === ActivityType.NEWSER ? SysRef.newSerManager : SysRef.limitManager;
}
