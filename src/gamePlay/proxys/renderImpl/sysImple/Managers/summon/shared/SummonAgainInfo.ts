import { SummonType } from '../SummonType';

/** What was asked for last, so that it can be asked for again. */
export interface SummonAgainInfo {
  /** The kind of summon. */
  type: number;
  /** The item that it takes, 0 for none, and how many of it. */
  id?: number;
  cnt: number;
  /** The currency that it takes instead, and how much of it. */
  srcType?: number;
  price?: number;
  /** How many were drawn as the request has it; activities leave it out. */
  countType?: number;
}

export const one = 0;
export const ten = 1;

/** The price of a single summon by friendship points. */
const friendshipPrice = 100;

/** Whether one was drawn or ten; where the record does not say it, its price tells. */
export function countTypeOf({ type, cnt, price, countType }: SummonAgainInfo): number {
  if (countType !== undefined) return countType;
  const single = type === SummonType.FRIENDSHIP ? price === friendshipPrice : cnt === 1;
  return single ? one : ten;
}
