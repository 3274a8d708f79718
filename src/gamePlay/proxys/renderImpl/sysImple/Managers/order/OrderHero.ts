import type { Card } from '../card/cardBase/Card';

/** A hero in the list from which a crew is chosen. */
export interface OrderHero {
  card: Card;
  /** Out with another order. */
  going: boolean;
  select: boolean;
}
