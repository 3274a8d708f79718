import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('索引'),
  /** The level of the player from which this row takes the place of the one before. */
  lev: int('等级'),
  /** The number of the shop in messages. */
  type: int('商城类型'),
  /** The `ShopType` under which it stands. */
  type2: int('商城类型2'),
  shopName: text('商城名称'),
  /** Its places: "pack_limit_discount_VIP level_purchases at once|..." */
  items: text('物品'),
  /** Bits of `RefreshRule`. */
  resetType: int('重置类型'),
  /** An item or a currency, and an amount. */
  resetCost: text('手动重置消耗'),
  dwOpenLev: int('开启等级'),
  /** It is listed after so many days of the server. */
  dwOpenDay: int('开服天数'),
  /** What the head of the page counts: an item, or else a currency. */
  cost1: int('消耗道具显示'),
  cost2: int('消耗资源显示'),
  ptTab: int('积分子标签'),
  tabName: text('子标签名称'),
  /** The most free refreshes that are kept. */
  free: int('免费刷新上限'),
  /** The most that can be paid for. */
  resetTime: int('消耗刷新上限'),
  /** Seconds until another free one is added. */
  freeTime: int('获得免费刷新次数'),
};

export type RandShopInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_suijishangdian_tbl: RandShopInfo;
  }
}

/** Decoder of the shops whose goods are drawn. */
export class RandShopTpl extends recordsOf(fields) {}
