import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import { Price } from '../price/Price';
import { one } from './SummonAgainInfo';
import type { SummonInfo } from './SummonTpl';
import { SummonType } from './SummonType';

/** The constant that has the price of ten summons at once. */
const tenAtOnce = 79;

/** What a summon takes: items, and money in their place. */
export interface SummonPrices {
  items: Price | null;
  money: Price | null;
}

export function pricesOf(row: SummonInfo, countType: number): SummonPrices {
  const items = Price.itemIn(row.itemCost);
  const money = Price.coinIn(row.srcCost);
  if (countType === one) return { items, money };
  const reduced = money && row.type !== SummonType.FRIENDSHIP;
  return {
    items: items?.times(10) ?? null,
    money: reduced ? Price.coin(money.id, constantOf(tenAtOnce)) : (money?.times(10) ?? null),
  };
}

/** What the player would pay now. */
export function dueOf({ items, money }: SummonPrices): Price | null {
  return items && (items.enough || !money) ? items : money;
}
