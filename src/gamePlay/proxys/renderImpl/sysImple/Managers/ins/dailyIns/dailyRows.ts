import type { DailyInsInfo } from './DailyInsTpl';

/** What the player can do with a difficulty. */
export type DailyState = 'sweep' | 'fight' | 'weak' | 'locked';

export interface DailyRow {
  tpl: DailyInsInfo;
  state: DailyState;
  /** The hardest that the player can do. */
  recommended: boolean;
}

/** The difficulties of a type: `level` is the highest that is cleared, 0 for none. */
export function dailyRows(rows: readonly DailyInsInfo[], level: number, power: number): DailyRow[] {
  const states = rows.map((tpl) => stateOf(tpl, level, power));
  const best = states.findLastIndex((state) => state === 'sweep' || state === 'fight');
  return rows.map((tpl, index) => {
    return { tpl, state: states[index]!, recommended: index === Math.max(0, best) };
  });
}

function stateOf({ diff, chlgCP }: DailyInsInfo, level: number, power: number): DailyState {
  if (diff <= level) return 'sweep';
  if (diff > level + 1) return 'locked';
  return power >= chlgCP ? 'fight' : 'weak';
}
