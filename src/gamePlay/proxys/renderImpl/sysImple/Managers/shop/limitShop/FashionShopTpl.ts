import {
  int,
  ints,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('序号'),
  /** The tabs of camps, counted from 1, that list it. */
  belong: ints('区分页签', '|'),
  /** A skin, or in the shop of heroes a hero. */
  fashionID: int('时装id'),
  bgRes: text('展示背景'),
  advRes: text('美术字图片'),
  storyID: int('预览剧情'),
  /** What the button says while the price is lower, and otherwise. */
  discPrice: text('折扣价'),
  origPrice: text('价格'),
  /** Rows of the recharge table. */
  discGoodsID: int('折扣档位id'),
  origGoodsID: int('充值档位'),
  rwd: text('奖励道具'),
  limitT: int('限购次数'),
  /** Seconds that it is on sale, 0 for ever. */
  duraT: int('礼包持续时间'),
  /** Seconds of the lower price, 0 for none. */
  discDuraT: int('折扣持续时间'),
  /** 1 sells skins, 2 heroes. */
  type: int('类型'),
};

export type FashionShopInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_shizhuangShop_tbl: FashionShopInfo;
  }
}

/** Decoder of the skins and heroes that are sold for money. */
export class FashionShopTpl extends recordsOf(fields) {}
