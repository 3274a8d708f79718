import { NoticeType } from './NoticeType';

/** A place as a result shows it, and what the fight has changed: "(+3)". */
export interface PlaceChange {
  place: number | string;
  change: string;
}

const none = -1;
const unranked = '暂无';

const signed = (better: boolean, by: number) => `(${better ? '+' : '-'}${Math.abs(by)})`;

/**
 * The player's own place before and after a fight. Others may have fought meanwhile, so that whoever
 * has lost can stand higher.
 */
export function ownChange(before: number, after: number, won: boolean): PlaceChange {
  if (after === none) return { place: before === none ? unranked : before + 1, change: '' };
  const place = after + 1;
  if (before === none) return { place, change: signed(true, NoticeType.MIN_RANK - after) };
  return { place, change: before === after ? '' : signed(won, after - before) };
}

/** The same of the rival, who can be pushed off the ladder. */
export function rivalChange(before: number, after: number): PlaceChange {
  const last = NoticeType.MIN_RANK;
  if (after === none) {
    return { place: unranked, change: before === none ? '' : signed(false, last - before) };
  }
  const place = after + 1;
  if (before === none) return { place, change: signed(true, last - after) };
  return { place, change: before === after ? '' : signed(after < before, after - before) };
}

/** By how many places a kept fight has moved somebody: below 0 up the ladder, above 0 down. */
export function movedBy({ rank, rankbefore }: netData.pbSimpleRecPlayerInfo): number {
  const placeOf = (rank: number) => (rank === none ? NoticeType.MIN_RANK : rank);
  return placeOf(rank) - placeOf(rankbefore);
}
