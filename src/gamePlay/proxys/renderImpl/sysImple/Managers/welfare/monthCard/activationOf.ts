import type { MonthCardInfo } from './MonthCardTpl';

/** Where a player stands with a card. */
interface Activation {
  /** What the card gives now, or would give if it were bought. */
  row?: MonthCardInfo;
  /** There are rewards of the card still to come, or one was taken today. */
  active: boolean;
  /** The card was bought before and can be had again, with a row of its own. */
  renewable: boolean;
}

/** Takes the rows of the card in the order of its purchases; there is no record before the first. */
export function activationOf(
  rows: readonly MonthCardInfo[],
  record?: netData.pbMonthCardInfo,
): Activation {
  const active = !!record && (record.left !== 0 || record.todayget !== 0);
  const number = (record?.times ?? 0) + (active ? 0 : 1);
  const own = rows.find(({ times }) => times === number);
  const row = own ?? rows.findLast(({ times }) => times < number);
  return { row, active, renewable: !active && number > 1 && !!own };
}
