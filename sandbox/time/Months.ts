/*
 * Numbers the months in China from January 1970, which is 0: February 2024 is 12 * 54 + 1 = 649.
 */
import { Period } from './Period';
import { zone } from './zone';

/** The months of the calendar. */
export class Months extends Period {
  override numberAt(second: number): number {
    const date = new Date((second + zone) * 1000);
    return 12 * (date.getUTCFullYear() - 1970) + date.getUTCMonth();
  }

  override beginOf(number: number): number {
    // Date.UTC carries months beyond 11 into later years, so no division is needed.
    return Date.UTC(1970, number) / 1000 - zone;
  }
}
