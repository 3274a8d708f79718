import { readInts } from '#src/game/resource/pattern/resource/templates/cells';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { Price } from '../../price/Price';
import type { Goods } from '../shared/Goods';
import type { RandShopInfo } from './RandShopTpl';
import { RefreshRule } from './RefreshRule';
import { discountText } from './randShopRules';

/** Something that a random shop sells. */
export interface RandGoods extends Goods {
  /** The number of the shop, and the place of the goods in it. */
  type: number;
  id: number;
}

/** The goods in their places; those whose price the tables lack are left out. */
export function goodsIn(
  row: RandShopInfo,
  items: readonly netData.pbSpecialShopItems[],
): RandGoods[] {
  const places = row.items.split('|').map((place) => readInts(place, '_'));
  return items.flatMap(({ itemid, itempack, itemcount, buyedcount }, id) => {
    const price = priceIn(itempack, itemid, itemcount);
    if (!price) return [];
    const [, limit = 0, discount = 0, , singleBuyMax = 0] = places[id] ?? [];
    return {
      type: row.type,
      id,
      price,
      limit,
      singleBuyMax,
      dwBaseId: itemid,
      dwCount: itemcount,
      bought: buyedcount,
      period: periodOf(row.resetType),
      badge: discountText(discount),
    };
  });
}

/** A pack may offer an item by ones and by tens, each at its own price. */
function priceIn(pack: number, item: number, count: number): Price | null {
  const found = TplTable.getTbl(TplType.RAND_SHOP_PACK).getTplUnits({ packID: pack }).at(-1);
  const all = found?.items.split('|').map((offer) => readInts(offer, '_')) ?? [];
  const offers = all.filter(([id]) => id === item);
  const offer = offers.find(([, size]) => size === count) ?? offers.at(-1);
  if (!found || !offer) return null;
  const amount = offer[3] ?? 0;
  return found.cost1 ? Price.item(found.cost1, amount) : Price.coin(found.cost2, amount);
}

function periodOf(resetType: number): string {
  if (resetType & RefreshRule.REF_DAY) return '每日限购';
  if (resetType & RefreshRule.REF_WEEK) return '每周限购';
  return resetType & RefreshRule.REF_MONTH ? '每月限购' : '限购';
}
