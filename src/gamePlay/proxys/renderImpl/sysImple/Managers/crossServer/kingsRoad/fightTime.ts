import { TimerServer } from '#src/game/bry/render/sysTools/utils/timer/TimerServer';

/** When a fight was, which the server tells in seconds: "2024-3-5 12:07". */
export function fightTime(second: number): string {
  return TimerServer.formatByMiniSec('[yy]-[momo]-[dd] [hh]:[mm]', second * 1000);
}
