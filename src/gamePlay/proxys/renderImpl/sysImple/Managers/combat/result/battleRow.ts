import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { InsInfo } from '../tpl/InsTpl';

/** The row of a battle instance; ids up to 0 stand for none. */
export function battleRow(insID: number): InsInfo | null {
  return insID > 0 ? TplTable.getTbl(TplType.INSANCE).getTplInfo(insID) : null;
}

/** Who was fought, and where. */
export function battleName(row: InsInfo | null): string {
  return row?.typeName.replace('_', ' · ') ?? '';
}
