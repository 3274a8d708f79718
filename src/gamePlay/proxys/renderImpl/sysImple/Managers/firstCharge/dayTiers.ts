import { BitTools } from '#src/game/bry/render/sysTools/utils/BitTools';
import { Calendar } from '#src/game/bry/render/sysTools/utils/timer/Calendar';
import type { DayChargeInfo } from './DayChargeTpl';

/** Days on which a new server has rewards of its own. */
const firstDays = 7;

const ofFirstDays = 1;
const ofWeekdays = 2;

/** The tiers of a day: the server's days are counted from 1, the second tells the day of the week. */
export function tiersOf(
  rows: readonly DayChargeInfo[],
  openDay: number,
  second: number,
): DayChargeInfo[] {
  const isNew = openDay <= firstDays;
  const type = isNew ? ofFirstDays : ofWeekdays;
  const day = isNew ? openDay - 1 : Calendar.weekday(second);
  return rows.filter((row) => row.type === type && row.time === day);
}

/** Where the player stands with a tier. */
export interface TierState {
  /** Ingots that are still to be recharged. */
  missing: number;
  taken: boolean;
  ready: boolean;
}

/** Today's recharge in ingots, and the tiers that were taken, as bits. */
export function tierState({ yb, gear }: DayChargeInfo, today: number, log: number): TierState {
  const missing = Math.max(yb - today, 0);
  const taken = BitTools.getBit(log, gear) === 1;
  return { missing, taken, ready: missing === 0 && !taken };
}
