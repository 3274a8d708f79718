import { Calendar } from '#src/game/bry/render/sysTools/utils/timer/Calendar';
import type { RandShopInfo } from './RandShopTpl';
import { RefreshRule } from './RefreshRule';

const month = 30;

/** The row for the player's level; below all of them the first one serves. */
export function rowFor(rows: readonly RandShopInfo[], level: number): RandShopInfo | null {
  const rising = [...rows].sort((a, b) => a.lev - b.lev);
  return rising.findLast(({ lev }) => lev <= level) ?? rising[0] ?? null;
}

/** Seconds until the goods are drawn anew by themselves; 0 where they never are. */
export function secondsToRefresh(resetType: number, now: number): number {
  if (resetType & RefreshRule.REF_DAY) return Calendar.secondsToMidnight(now);
  if (resetType & RefreshRule.REF_WEEK) return Calendar.secondsToMonday(now);
  return resetType & RefreshRule.REF_MONTH ? Calendar.secondsToNext(now, month) : 0;
}

/** "8.5折" for what costs 8500 of 10000; empty for the full price. */
export function discountText(discount: number): string {
  return discount > 0 ? `${discount / 1000}折` : '';
}
