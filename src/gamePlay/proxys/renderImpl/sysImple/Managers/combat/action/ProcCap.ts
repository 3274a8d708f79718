import { combatTimer } from '#engine';

/**
 * A step of an action. It is told at which offset it begins and answers at which it ends, both in
 * milliseconds of the battle from now on.
 */
export type Proc = (start: number) => number;

/** A step that waits for the signals of others. Signal 0 is given at once. */
export class ProcCap {
  /** When the steps whose signals have come are over, in time of the battle. */
  private readonly _sigToggleT = new Map<number, number>();

  private readonly _waitingSigs: Set<number>;

  constructor(
    private readonly _proc: Proc,
    waitingSigs: readonly number[],
    /** Gets the offset at which the step ends. */
    private readonly _send: (offset: number) => void,
  ) {
    this._waitingSigs = new Set(waitingSigs);
  }

  /** Takes a signal. The step runs with its last one; the answer is whether it has. */
  checkRunBySig(sigID: number, offset = 0): boolean {
    this._sigToggleT.set(sigID, combatTimer.now + offset);
    this._waitingSigs.delete(sigID);
    if (this._waitingSigs.size > 0) return false;
    this._send(this._proc(this.getMaxSigOffT()));
    return true;
  }

  /** The step begins when the latest of those that it has heard of is over. */
  private getMaxSigOffT(): number {
    return Math.max(...this._sigToggleT.values()) - combatTimer.now;
  }
}
