import { Calendar } from '#src/game/bry/render/sysTools/utils/timer/Calendar';

/** The end of a period: whole days after today, and on its last day the seconds until midnight. */
export interface PeriodEnd {
  days: number;
  seconds: number;
}

const week = 7;

/** When the packs of a type come back. */
export function endOf(type: number, now: number): PeriodEnd {
  const days = [
    0,
    week - (Calendar.weekday(now) || week),
    Calendar.daysInMonth(now) - Calendar.dayOfMonth(now),
  ][type - 1]!;
  return { days, seconds: days > 0 ? 0 : Calendar.secondsToMidnight(now) };
}
