/** Added to the raw reading: to many callers a time of 0 means "never". */
const start = 1_000_000;

/** Engine time in milliseconds. It is read once a frame and never set back. */
export class Clock {
  /** A monotonic source; tests put their own in its place. */
  source: () => number = () => performance.now();

  private time = start;

  get now(): number {
    return this.time;
  }

  /** Reads the source and returns the time that has passed since the last reading. */
  tick(): number {
    const next = Math.max(this.time, start + this.source());
    const passed = next - this.time;
    this.time = next;
    return passed;
  }
}
