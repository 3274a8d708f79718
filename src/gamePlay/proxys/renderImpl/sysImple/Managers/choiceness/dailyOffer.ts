import { Calendar } from '#src/game/bry/render/sysTools/utils/timer/Calendar';
import type { ChoicenessInfo } from './ChoicenessTpl';

const firstDays = 1;
const weekdays = 2;

/** Bought more often than that, the count is of no interest. */
const mostShown = 10;

/** A pack of the day with how often the player has bought it. */
export type DailyPack = ChoicenessInfo & { count: number };

export interface DailyOffer {
  packs: DailyPack[];
  /** All packs at once, for less; none where the table has nothing for the day. */
  bundle: ChoicenessInfo | null;
}

/** The packs of a day: of the server's first week, and then of the weekday. */
export function dailyOffer(
  rows: readonly ChoicenessInfo[],
  counts: ReadonlyMap<number, number>,
  openingDay: number,
  second: number,
): DailyOffer {
  const type = openingDay > 7 ? weekdays : firstDays;
  const day = type === weekdays ? Calendar.weekday(second) : openingDay - 1;
  const today = rows.filter((row) => row.type === type && row.day === day);
  const single = today.filter(({ prePrice }) => !prePrice);
  return {
    packs: single.map((row) => ({ ...row, count: counts.get(row.index) ?? 0 })),
    bundle: today.at(-1) ?? null,
  };
}

/** How often the bundle can be bought, as far as players are told. */
export function bundleText({ packs, bundle }: DailyOffer): string {
  if (!bundle || !packs.every(({ limit }) => limit > bundle.limit)) return '';
  return `限购${Math.min(mostShown, ...packs.map(({ limit, count }) => limit - count))}次`;
}
