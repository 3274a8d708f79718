import { TimerServer } from '#src/game/bry/render/sysTools/utils/timer/TimerServer';

const seasonLength = 7 * 86_400;
const hour = 3600;
const dayFormat = '[momo].[dd]';

/** The first and the last day of a season that ends in so many seconds: "3.4-3.11". */
export function seasonDates(secondsLeft: number, now: number): string {
  if (secondsLeft <= 0) return '赛季已结束';
  // Seasons end at midnight; in a page that has slept the clock is behind.
  const end = Math.round((now + secondsLeft) / hour) * hour;
  const days = [end - seasonLength, end].map((second) =>
    TimerServer.formatByMiniSec(dayFormat, second * 1000),
  );
  return days.join('-');
}
