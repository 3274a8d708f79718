import type { Card } from './Card';

/** The order in which players choose among their heroes. */
export function bestFirst(a: Card, b: Card): number {
  return b.Star - a.Star || b.Level - a.Level || b.CardID - a.CardID;
}
