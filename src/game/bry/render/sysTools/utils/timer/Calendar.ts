const daySeconds = 86_400;

/** The servers stand in China, whose clocks are eight hours ahead. */
const ahead = 8 * 3600;

/** The first day of all was a Thursday. */
const daysBeforeMonday = 4;

/**
 * What the server's seconds are called on its wall: what belongs to a day, a week or a month changes
 * there, wherever the player is. Days are counted from 1 January 1970.
 */
export class Calendar {
  static dayNumber(second: number): number {
    return Math.floor((second + ahead) / daySeconds);
  }

  /** The second in which a day begins. */
  static beginOf(dayNumber: number): number {
    return dayNumber * daySeconds - ahead;
  }

  /** From 0, a Sunday, to 6. */
  static weekday(second: number): number {
    return dateOf(second).getUTCDay();
  }

  /** From 1 to 12. */
  static month(second: number): number {
    return dateOf(second).getUTCMonth() + 1;
  }

  static dayOfMonth(second: number): number {
    return dateOf(second).getUTCDate();
  }

  static daysInMonth(second: number): number {
    const date = dateOf(second);
    return new Date(Date.UTC(date.getUTCFullYear(), date.getUTCMonth() + 1, 0)).getUTCDate();
  }

  /** A whole day at midnight itself. */
  static secondsToMidnight(second: number): number {
    return Calendar.secondsToNext(second, 1);
  }

  /** A whole week when Monday just begins. */
  static secondsToMonday(second: number): number {
    return Calendar.secondsToNext(second, 7, daysBeforeMonday);
  }

  /** The time left of a stretch of so many days; the stretches are counted from a day on. */
  static secondsToNext(second: number, days: number, from = 0): number {
    const begun = Math.floor((Calendar.dayNumber(second) - from) / days);
    return Calendar.beginOf((begun + 1) * days + from) - second;
  }
}

/** A date whose universal fields are those on the wall. */
function dateOf(second: number): Date {
  return new Date((second + ahead) * 1000);
}
