import type { Label } from '#engine';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { Price } from '../../price/Price';

/** Whoever has no more than the price cannot learn anything for it. */
export const hasMore = (price: Price | null) => !price || price.owned > price.amount;

/** What a node or a level costs: contribution, and gold. */
export function pricesOf(cost: string): [Price | null, Price | null] {
  const [first = '', second = ''] = cost.split('|');
  return [Price.coinIn(first), Price.coinIn(second)];
}

export function showCost(price: Price | null, label: Label): void {
  label.text = price?.text ?? '';
  label.color = hasMore(price) ? textColor.sentence : textColor.badLight;
}
