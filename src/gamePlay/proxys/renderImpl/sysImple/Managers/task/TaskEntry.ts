import type { AchInfo } from './AchTpl';
import type { DailyTaskInfo } from './DailyTaskTpl';

interface Progress {
  progress: number;
  /** Whether the reward waits, and whether the player has taken it. */
  canGet: boolean;
  got: boolean;
}

export interface GoalEntry extends Progress {
  kind: 'goal';
  row: DailyTaskInfo;
}

export interface AchEntry extends Progress {
  kind: 'achievement';
  row: AchInfo;
}

/** What the task window lists. */
export type TaskEntry = GoalEntry | AchEntry;

export const noProgress: Progress = { progress: 0, canGet: false, got: false };

/** Whether there is something to take. */
export const waits = ({ canGet, got }: Pick<Progress, 'canGet' | 'got'>) => canGet && !got;

/** The next achievement of a line takes the place of the one before. */
export function placeKeyOf({ kind, row }: TaskEntry): unknown {
  return kind === 'achievement' ? row.showType : row;
}

/** Rewards that wait come first, then what is still to do, and in the end what is done. */
export function byUse(a: TaskEntry, b: TaskEntry): number {
  const rank = (entry: TaskEntry) => (entry.got ? 2 : entry.canGet ? 0 : 1);
  return rank(a) - rank(b) || a.row.index - b.row.index;
}
