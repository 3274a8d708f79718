import type { AttrEntry } from '#src/game/resource/pattern/resource/templates/attrStrings';
import { AttrType } from '../../attr/AttrType';
import { FmtIcon } from './FmtIcon';
import type { FmtInfo } from './FmtTpl';

/** What a line-up can gain by heroes of one camp, and what it does gain. */
export interface CampBonus {
  camp: number;
  /** From few heroes to many. */
  fmts: FmtInfo[];
  /** The highest step that the line-up reaches. */
  actived: FmtInfo | null;
}

/** The bonus of every camp that has one, the camp with most heroes first. */
export function campBonuses(rows: readonly FmtInfo[], onCamps: readonly number[]): CampBonus[] {
  const bonuses = FmtIcon.sortFmt(onCamps).map(({ camp, num }) => {
    const fmts = rows.filter((row) => row.camp === camp).sort((a, b) => a.reqNum - b.reqNum);
    return { camp, fmts, actived: fmts.findLast(({ reqNum }) => reqNum <= num) ?? null };
  });
  return bonuses.filter(({ fmts }) => fmts.length > 0);
}

/** What the reached steps add up to. */
export function sumOf(bonuses: readonly CampBonus[]): AttrEntry[] {
  const attrs: AttrEntry[] = [];
  for (const { actived } of bonuses) {
    if (actived) AttrType.accumAttrs(attrs, actived.attrs, '|', '_');
  }
  return attrs;
}
