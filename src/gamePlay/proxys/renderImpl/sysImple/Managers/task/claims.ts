import { SysRef } from '../../SysRef';
import { ItemTool } from '../item/ItemTool';
import { GameAction } from '../Others/GameAction';
import type { Claim, ClaimState } from '../Others/runtime/ClaimCell';
import type { Step } from '../Others/runtime/StepBox';
import { DailyTaskCmd } from './DailyTaskCmd';
import type { RwdBoxEntry } from './GoalPeriod';
import type { TaskEntry } from './TaskEntry';

/** A goal or an achievement as a row of the window. */
export function claimOf(entry: TaskEntry): Claim {
  const { index, name, rwd, cnt4Cpl, gameactionID } = entry.row;
  return {
    text: name,
    rewards: ItemTool.splitAsItems(rwd),
    progress: [entry.progress, cnt4Cpl],
    state: stateOf(entry),
    take: () => {
      if (entry.kind === 'goal') {
        SysRef.sendRpcNotice(DailyTaskCmd.REQ_CPL_TASK, { theindex: index });
      } else {
        SysRef.sendRpcNotice(DailyTaskCmd.REQ_CPL_ACH, { nIndex: index });
      }
    },
    go: gameactionID ? () => GameAction.doAction(gameactionID) : undefined,
  };
}

/** A box that points open. */
export function stepOf(entry: RwdBoxEntry): Step {
  const { liveless, showItem, type: tasktype } = entry.row;
  return {
    points: liveless,
    rewards: ItemTool.splitAsItems(showItem),
    state: stateOf(entry),
    take: () => SysRef.sendRpcNotice(DailyTaskCmd.REQ_GET_LIVELESS, { tasktype }),
  };
}

function stateOf({ canGet, got }: { canGet: boolean; got: boolean }): ClaimState {
  if (got) return 'taken';
  return canGet ? 'ready' : 'open';
}
