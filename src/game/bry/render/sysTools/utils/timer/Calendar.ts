const minute = 60;
const daySeconds = 86_400;

/** The first day of all was a Thursday. */
const daysBeforeMonday = 4;

/**
 * What the server's seconds are called on a wall: days, weeks and months in one time zone. Days are
 * counted from 1 January 1970.
 */
export class Calendar {
  /** The one of the player's device. Most rewards of the day follow it. */
  static readonly device = new Calendar(
    (second) => -new Date(second * 1000).getTimezoneOffset() * minute,
  );

  /** The one of the servers, which stand in China. */
  static readonly server = new Calendar(() => 8 * 60 * minute);

  /** Told a second, the function says how far the zone is ahead of universal time then. */
  constructor(private readonly aheadAt: (second: number) => number) {}

  dayNumber(second: number): number {
    return Math.floor((second + this.aheadAt(second)) / daySeconds);
  }

  /** The second in which a day begins, also when clocks are changed on it or the day before. */
  beginOf(dayNumber: number): number {
    const midnight = dayNumber * daySeconds;
    const near = midnight - this.aheadAt(midnight);
    return midnight - this.aheadAt(near);
  }

  /** From 0, a Sunday, to 6. */
  weekday(second: number): number {
    return this.dateOf(second).getUTCDay();
  }

  /** From 1 to 12. */
  month(second: number): number {
    return this.dateOf(second).getUTCMonth() + 1;
  }

  dayOfMonth(second: number): number {
    return this.dateOf(second).getUTCDate();
  }

  daysInMonth(second: number): number {
    const date = this.dateOf(second);
    return new Date(Date.UTC(date.getUTCFullYear(), date.getUTCMonth() + 1, 0)).getUTCDate();
  }

  /** A whole day at midnight itself. */
  secondsToMidnight(second: number): number {
    return this.secondsToNext(second, 1);
  }

  /** A whole week when Monday just begins. */
  secondsToMonday(second: number): number {
    return this.secondsToNext(second, 7, daysBeforeMonday);
  }

  /** The time left of a stretch of so many days; the stretches are counted from a day on. */
  secondsToNext(second: number, days: number, from = 0): number {
    const begun = Math.floor((this.dayNumber(second) - from) / days);
    return this.beginOf((begun + 1) * days + from) - second;
  }

  /** A date whose universal fields are those on the wall. */
  private dateOf(second: number): Date {
    return new Date((second + this.aheadAt(second)) * 1000);
  }
}
