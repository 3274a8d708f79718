import {
  int,
  intOr,
  type RecordOf,
  recordsOf,
  text,
  textOrNone,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('索引'),
  dwBaseId: int('物品'),
  /** A `ShopType`. */
  type: int('商店类型|btShopType'),
  /** A `CoinType`. */
  moneyType: int('货币类型'),
  price: int('物品价格'),
  shopName: text('商城名称'),
  /** Items in one purchase. */
  dwCount: int('单次购买获得物品数量'),
  /** Purchases at once, 0 for as many as wanted. */
  singleBuyMax: int('单次购买最大数量'),
  /** Purchases in a period, 0 for as many as wanted. */
  limit: int('限购次数'),
  /** The period: 1 a day, 2 a week, 3 a month, 0 for ever. */
  resetType: int('重置类型'),
  ptTab: int('积分子标签'),
  ptTabName: text('子标签名称'),
  /** On the badge of the goods; "0" for none. */
  count: textOrNone('图片ID'),
  /** Not 0: the player can pay to have the limits of the shop counted anew. */
  canReset: int('是否可手动重置'),
  /** A currency and an amount. */
  resetCost: text('手动重置消耗'),
  /** The VIP level that sees the goods. */
  superItem: int('vip特权商品'),
  /** An item and its count, in the place of `price`; "0" for none. */
  itemCost: textOrNone('兑换所需道具及数量'),
  /** The number of a picture, -1 for none. */
  reqLadder: intOr('天梯场次限定', -1),
  /** The `FunID` that opens this part of the shop. */
  func: int('功能id'),
};

export type ShopInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_ShopMall_tbl: ShopInfo;
  }
}

/** Decoder of the goods of the main shop. */
export class ShopTpl extends recordsOf(fields) {}
