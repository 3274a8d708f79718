import { beforeDraw, timer } from '../core/timers';

/** Where frames are long anyway, this part of one may go into cells: few frames must do for a window. */
const share = 1 / 3;

/** Shares the time between two drawings out among all lists that make cells in it. */
class CellPace {
  /**
   * Milliseconds after which no more cells are begun. The screen sets it; where nobody looks, all cells
   * are made at once.
   */
  limit = Number.POSITIVE_INFINITY;

  private spent = 0;
  private isMaking = false;

  /** Whether further cells are to wait until those that were made have been drawn. */
  get isSpent(): boolean {
    return this.spent > Math.max(this.limit, timer.delta * share);
  }

  /** Makes a cell, or gives it its row; cells may have lists of their own. */
  during(make: () => void): void {
    if (this.isMaking) {
      make();
      return;
    }
    const start = performance.now();
    this.isMaking = true;
    try {
      make();
    } finally {
      this.isMaking = false;
      this.spent += performance.now() - start;
      beforeDraw.call(this, this.begin);
    }
  }

  private begin(): void {
    this.spent = 0;
  }
}

export const cellPace = new CellPace();
