import { Calendar } from '#src/game/bry/render/sysTools/utils/timer/Calendar';
import type { GoldInfo } from './GoldTpl';

/** An option of the gold exchange as the player has it now. */
export interface GoldOption {
  row: GoldInfo;
  gold: number;
  /** Uses that are left. */
  time: number;
}

/** What changes with the player and the events. */
interface Standing {
  /** Gold of the adventure in a minute. */
  perMinute: number;
  /** Extra gold in 1/10000. */
  bonus: number;
  eventRuns: boolean;
  /** Uses since the last refresh. */
  used: number;
}

export function optionOf(row: GoldInfo, standing: Standing): GoldOption {
  const { perMinute, bonus, eventRuns, used } = standing;
  const allowed = row.buy + (eventRuns ? row.extraCount : 0);
  return {
    row,
    gold: Math.floor((row.times * perMinute * (10_000 + bonus)) / 10_000),
    time: Math.max(0, allowed - used),
  };
}

/** The price of the next use; that of the last one when none is left, and none of a free option. */
export function priceOf({ row: { cost }, time }: GoldOption): number | undefined {
  return cost[Math.min(Math.max(0, cost.length - time), cost.length - 1)]?.value;
}

/** Seconds to the next refresh. They come at midnight and so many seconds before it. */
export function nextRefresh(now: number, before: readonly number[]): number {
  const toMidnight = Calendar.secondsToMidnight(now);
  return Math.min(...[0, ...before].map((rest) => toMidnight - rest).filter((left) => left > 0));
}
