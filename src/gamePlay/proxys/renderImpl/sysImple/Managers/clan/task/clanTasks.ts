import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { ClanTaskInfo } from './ClanTaskTpl';

export interface ClanTask {
  row: ClanTaskInfo;
  done: number;
  finished: boolean;
}

/** All tasks, those still to do first, and the activity that they have brought so far. */
export function clanTasks(progress: ReadonlyMap<number, number>): {
  tasks: ClanTask[];
  earned: number;
} {
  const rows = TplTable.getTbl(TplType.CLAN_TASK).getTplUnits();
  const tasks = rows.map((row) => {
    const done = progress.get(row.type) ?? 0;
    return { row, done, finished: done >= row.num };
  });
  tasks.sort((a, b) => Number(a.finished) - Number(b.finished) || a.row.order - b.row.order);
  return { tasks, earned: tasks.reduce((sum, { row, done }) => sum + row.rwd * done, 0) };
}
