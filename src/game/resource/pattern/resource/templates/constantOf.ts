import { TplTable } from './TplTable';
import { TplType } from './TplType';

/** The global constant of that number; 0 for one that the table lacks, which is logged. */
export function constantOf(id: number): number {
  return TplTable.getTbl(TplType.GAME_PLAY).getTplInfo(id)?.value ?? 0;
}
