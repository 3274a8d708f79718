import { sleeplessTime } from './sleeplessTime';

/** Engine time in milliseconds. It is read once a frame and never goes back. */
export class Clock {
  /** A monotonic source; tests put their own in its place. */
  source = sleeplessTime();

  /** Far above 0: to many callers a time of 0 means "never". */
  private time = 1_000_000;
  private lastReading: number | null = null;

  /** Measured time by which the clock has yet to advance. */
  private behind = 0;

  get now(): number {
    return this.time;
  }

  /** The real moment, which is later than `now` while a page lives through what it has missed. */
  get present(): number {
    return this.time + this.behind;
  }

  /** The same, read between two frames: on slow phones these are a quarter of a second apart. */
  get exact(): number {
    return this.present + this.sinceReading(this.source());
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
    const passed = this.sinceReading(reading);
    this.lastReading = reading;
    this.behind += passed;
    return passed;
  }

  advance(ms: number): void {
    this.time += ms;
    this.behind = Math.max(this.behind - ms, 0);
  }

  private sinceReading(reading: number): number {
    return Math.max(reading - (this.lastReading ?? reading), 0);
  }
}
