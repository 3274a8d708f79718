import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';

/** The part of a gain of experience that falls into one level. */
export interface ExpTweenSeg {
  level: number;
  startExp: number;
  endExp: number;
  /** What fills the level. */
  maxExp: number;
}

/** Divides a gain among the levels that it reaches; the tables end with the last level. */
export function expSegments(level: number, exp: number, gain: number): ExpTweenSeg[] {
  const segments: ExpTweenSeg[] = [];
  const table = TplTable.getTbl(TplType.EXP);
  let startExp = exp;
  for (let rest = exp + gain; ; level++) {
    const maxExp = table.findTplInfo(level)?.lvlUpExp;
    if (maxExp === undefined) return segments;
    segments.push({ level, startExp, endExp: Math.min(rest, maxExp), maxExp });
    if (rest <= maxExp) return segments;
    rest -= maxExp;
    startExp = 0;
  }
}
