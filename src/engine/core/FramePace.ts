/** A frame for each 60th of a second is enough for everybody, and keeps a phone cool. */
const interval = 1000 / 60;

/** Screens show their frames a little sooner or later. */
const tolerance = 4;

/** Tells which frames of a fast screen are left out. */
export class FramePace {
  private due = 0;

  /** Whether a frame that begins at this moment, in milliseconds, is run. */
  admits(time: number): boolean {
    if (time < this.due - tolerance) return false;
    // The next one comes sooner when this one had to wait for the screen.
    const late = Math.min(Math.max(time - this.due, 0), interval);
    this.due = time + interval - late;
    return true;
  }
}
