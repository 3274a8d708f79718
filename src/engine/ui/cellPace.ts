import { timer } from '../core/timers';

/** Shares the time of a frame out among all lists that make cells in it. */
class CellPace {
  /**
   * Milliseconds of a frame after which no more cells are begun. The screen sets it; where nobody looks,
   * all cells are made at once.
   */
  limit = Number.POSITIVE_INFINITY;

  private frame = 0;
  private spent = 0;
  private since: number | null = null;

  /** Whether further cells are to wait for the next frame. */
  get isSpent(): boolean {
    return this.frame === timer.frameCount && this.spent >= this.limit;
  }

  /** Makes a cell, or gives it its row; cells may have lists of their own. */
  during(make: () => void): void {
    if (this.since !== null) {
      make();
      return;
    }
    this.since = performance.now();
    try {
      make();
    } finally {
      this.count(performance.now() - this.since);
      this.since = null;
    }
  }

  private count(time: number): void {
    if (this.frame !== timer.frameCount) this.spent = 0;
    this.frame = timer.frameCount;
    this.spent += time;
  }
}

export const cellPace = new CellPace();
