import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { SysRef } from '../../SysRef';
import type { AchInfo } from '../task/AchTpl';
import type { RelicInfo } from './RelicTpl';

/** An achievement that a relic or a skin wants, with how far the player is. */
export interface WakingTask {
  tpl: AchInfo;
  data: netData.D_A_stDBInfo;
  /** Its place among the tasks, from 0. */
  order: number;
}

export function wakingTask(id: number, order = 0): WakingTask {
  const tpl = TplTable.getTbl(TplType.ACHIEVEMENT).getTplInfo(id)!;
  return { tpl, data: SysRef.dailyTaskManager.getAchInfo(id), order };
}

export function tasksOf({ tasks }: RelicInfo): WakingTask[] {
  return tasks.split('|').map((id, order) => wakingTask(Number(id), order));
}

export function isClaimable({ tpl, data }: WakingTask): boolean {
  return data.nLog === 0 && data.nVal >= tpl.cnt4Cpl;
}
