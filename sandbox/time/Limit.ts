import type { Player } from '../Player';
import { refuse } from '../Refusal';
import type { Period } from './Period';
import { PeriodState } from './PeriodState';

/** How often players do something in a day, a week or another period: buy goods, fight, draw. */
export class Limit {
  private readonly counts: PeriodState<Map<number, number>>;

  constructor(period: Period) {
    this.counts = new PeriodState(period, () => new Map());
  }

  /** All that was counted in this period, by its numbers. */
  usedBy(player: Player): ReadonlyMap<number, number> {
    return this.counts.of(player);
  }

  /** What has no number, because there is nothing else to count, is 0. */
  used(player: Player, what = 0): number {
    return this.usedBy(player).get(what) ?? 0;
  }

  /** Counts it once more or several times, or refuses the request if that were more than allowed. */
  use(player: Player, allowed: number, refusal: number, { what = 0, times = 1 } = {}): void {
    const used = this.used(player, what) + times;
    if (times < 1 || used > allowed) refuse(refusal);
    this.counts.of(player).set(what, used);
  }

  /** Begins to count something anew. */
  forget(player: Player, what = 0): void {
    this.counts.of(player).delete(what);
  }
}
