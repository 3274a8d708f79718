import { Price } from '../price/Price';
import type { ShopInfo } from './ShopTpl';
import type { Goods } from './shared/Goods';

/** Something that the main shop sells, with what the player has bought of it. */
export interface ShopGoods extends ShopInfo {
  /** None before the first purchase of the period. */
  srvData?: netData.stShoppingHistory;
  /** Runs when some have been bought. */
  fun?: () => void;
}

const periods = ['限购', '每日限购', '每周限购', '每月限购'];

export function priceOf({ itemCost, moneyType, price }: ShopInfo): Price {
  return Price.itemIn(itemCost) ?? Price.coin(moneyType, price);
}

export function goodsOf(goods: ShopGoods): Goods {
  const { dwBaseId, dwCount, limit, singleBuyMax, resetType, count, srvData } = goods;
  return {
    dwBaseId,
    dwCount,
    limit,
    singleBuyMax,
    bought: srvData?.nGottedNum ?? 0,
    price: priceOf(goods),
    period: periods[resetType] ?? periods[0]!,
    badge: count === '0' ? '' : count,
  };
}
