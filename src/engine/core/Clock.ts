/** Engine time in milliseconds. It is read once a frame and never goes back. */
export class Clock {
  /** A monotonic source; tests put their own in its place. */
  source: () => number = () => performance.now();

  /** Far above 0: to many callers a time of 0 means "never". */
  private time = 1_000_000;
  private lastReading: number | null = null;

  get now(): number {
    return this.time;
  }

  /** Moves on by the time that has passed since the last reading, and returns it. */
  tick(): number {
    const passed = this.measure();
    this.advance(passed);
    return passed;
  }

  /** The time that has passed since the last reading, by which the caller has to advance. */
  measure(): number {
    const reading = this.source();
    const passed = Math.max(reading - (this.lastReading ?? reading), 0);
    this.lastReading = reading;
    return passed;
  }

  advance(ms: number): void {
    this.time += ms;
  }
}
