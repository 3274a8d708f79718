import { TimerServer } from '#src/game/bry/render/sysTools/utils/timer/TimerServer';

const toMinutes = '[yy]-[momo]-[dd] [hh]:[mm]';

/** When something was, which the server tells in seconds: "2024-3-5 12:07:09". */
export function momentText(second: number): string {
  return TimerServer.formatByMiniSec(`${toMinutes}:[ss]`, second * 1000);
}

/** The same without the seconds. */
export function minuteText(second: number): string {
  return TimerServer.formatByMiniSec(toMinutes, second * 1000);
}
