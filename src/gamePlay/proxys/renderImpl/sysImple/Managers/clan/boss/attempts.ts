import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';

/** Constants: free attempts, those that can be bought, the price of the first one and its rise. */
const [free, purchases, firstPrice, priceStep] = [14, 50, 51, 52];

export interface Attempts {
  left: number;
  /** How many can still be bought today, and what the next one costs. */
  purchases: number;
  price: number;
}

export function attemptsOf({ daily, buy }: netData.stSyncClanBossInfo): Attempts {
  return {
    left: Math.max(0, constantOf(free) - daily + buy),
    purchases: Math.max(0, constantOf(purchases) - buy),
    price: constantOf(firstPrice) + constantOf(priceStep) * buy,
  };
}
