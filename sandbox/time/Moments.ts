import { Period } from './Period';

/** Moments that are set one by one: each begins another stretch. */
export class Moments extends Period {
  private readonly times: number[] = [];

  /** Adds a second. */
  add(second: number): void {
    this.times.push(second);
    this.times.sort((a, b) => a - b);
  }

  override numberAt(second: number): number {
    return this.times.filter((time) => time <= second).length;
  }

  override beginOf(number: number): number {
    return this.times[number - 1] ?? Number.POSITIVE_INFINITY;
  }
}
