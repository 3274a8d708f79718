import type { Label, Picture } from '#engine';
import { Price } from '../price/Price';
import { showPrice } from '../price/showPrice';
import { SummonType } from './SummonType';
import type { SummonAgainInfo } from './shared/SummonAgainInfo';

/** Shows what the same summon would take once more; nothing for one that cannot be repeated. */
export function showRepeat(
  { imgItem, labItem }: { imgItem: Picture; labItem: Label },
  info: SummonAgainInfo | null,
): void {
  const price = info && info.type !== SummonType.INTEGRAL ? priceOf(info) : null;
  imgItem.visible = labItem.visible = price !== null;
  showPrice(price, labItem, imgItem);
}

/** Items as long as there are enough of them. */
function priceOf({ id = 0, cnt, srcType = 0, price = 0 }: SummonAgainInfo): Price {
  const items = Price.item(id, cnt);
  return id && (items.enough || !srcType) ? items : Price.coin(srcType, price);
}
