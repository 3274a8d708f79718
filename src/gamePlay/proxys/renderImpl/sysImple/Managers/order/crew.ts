import type { Card } from '../card/cardBase/Card';
import type { OrderInfo } from './OrderTpl';

type Hero = Pick<Card, 'Star' | 'Camp'>;

type Conditions = Pick<OrderInfo, 'reqQua' | 'reqType'>;

/** What a crew still lacks. */
export interface Lacking {
  camps: readonly number[];
  /** The stars that nobody has; 0 when somebody does. */
  star: number;
}

/** Only heroes with the stars count, also for their camps. */
export function lackingIn({ reqQua, reqType }: Conditions, crew: readonly Hero[]): Lacking {
  const able = crew.filter(({ Star }) => Star >= reqQua);
  return {
    camps: reqType.filter((camp) => !able.some(({ Camp }) => Camp === camp)),
    star: able.length > 0 ? 0 : reqQua,
  };
}

/** The weakest heroes that bring what is lacking. */
export function chooseCrew<H extends Hero>(
  { camps, star }: Lacking,
  reqQua: number,
  free: readonly H[],
): H[] {
  const able = free.filter(({ Star }) => Star >= reqQua).toSorted((a, b) => a.Star - b.Star);
  const chosen = camps.flatMap((camp) => able.find(({ Camp }) => Camp === camp) ?? []);
  return star > 0 && chosen.length === 0 ? able.slice(0, 1) : chosen;
}
