import type { FateInfo } from '../FateTpl';
import { type Fortune, fateRowOf } from '../shared/Fortune';

/** What becomes of a fortune that devours others. */
export interface DevourPreview {
  /** The experience that it gains. */
  added: number;
  /** The row of the next level; null at the highest one. */
  next: FateInfo | null;
  /** The row that it reaches, or that of the next level when it reaches none. */
  reached: FateInfo | null;
  /** How full the bar gets. */
  share: number;
}

export function previewOf({ data, tpl }: Fortune, food: readonly Fortune[]): DevourPreview {
  const added = food.reduce((sum, one) => sum + one.tpl.exp + one.data.expVal, 0);
  const next = fateRowOf(data.baseId, tpl.level + 1);
  if (!next) return { added, next, reached: null, share: 1 };
  const total = data.expVal + added;
  let reached = tpl;
  let goal: FateInfo | null = next;
  // A goal that is met exactly does not bring the level yet.
  while (goal && total > goal.upExp) {
    reached = goal;
    goal = fateRowOf(data.baseId, goal.level + 1);
  }
  const share = reached === tpl ? total / next.upExp : 1;
  return { added, next, reached: reached === tpl ? next : reached, share };
}
