/*
 * Hands in a task of a skin by sending the skin's id and the task's place in its list, both put
 * into the record by RelicFashionManager.
 */
import { SysRef } from '../../SysRef';
import { RelicFashionCmd } from './RelicFashionCmd';
import { RelicTaskBox } from './RelicTaskBox';
import type { WakingTask } from './wakingTasks';

/** A task that wakes a skin. */
export class RelicFashionTaskCell extends RelicTaskBox<WakingTask & { fashionID: number }> {
  protected override claim({
    fashionID: nId,
    order: nTaskIndex,
  }: {
    fashionID: number;
    order: number;
  }) {
    SysRef.sendRpcNotice(RelicFashionCmd.REQ_ACTIVE, { nId, nTaskIndex });
  }
}
