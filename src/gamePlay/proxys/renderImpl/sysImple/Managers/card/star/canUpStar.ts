import type { CampCost, StarCost } from '../shared/StarCost';
import { standInsFor } from '../shared/StarCost';

/** What is needed of a hero that could be given away. */
export interface Offered {
  CardID: number;
  Camp: number;
  Star: number;
}

/** How many items of a template the player has. */
type Stock = (item: number) => number;

function fits({ camp, star }: Pick<CampCost, 'camp' | 'star'>, hero: Offered): boolean {
  return (camp === -1 || camp === hero.Camp) && (star === -1 || star === hero.Star);
}

/**
 * Whether heroes and items cover a cost. Every hero goes into one pool: the first that wants it by
 * name, else the first that wants its camp. Items that stand for heroes count in every pool.
 */
export function canUpStar(cost: StarCost, heroes: readonly Offered[], stock: Stock): boolean {
  const named = cost.named.map(({ id, count }) => ({ id, missing: count }));
  const camps = cost.camps.map((pool) => ({ pool, missing: pool.count }));
  for (const hero of heroes) {
    const place =
      named.find(({ id, missing }) => missing > 0 && id === hero.CardID) ??
      camps.find(({ pool, missing }) => missing > 0 && fits(pool, hero));
    if (place) place.missing--;
  }
  return (
    named.every(({ missing }) => missing === 0) &&
    camps.every(({ pool, missing }) => missing <= countStandIns(pool, stock)) &&
    hasItems(cost, stock)
  );
}

function hasItems({ items }: StarCost, stock: Stock): boolean {
  return items.every(({ id, count }) => stock(id) >= count);
}

function countStandIns(pool: Pick<CampCost, 'camp' | 'star'>, stock: Stock): number {
  return standInsFor(pool).reduce((sum, id) => sum + stock(id), 0);
}
