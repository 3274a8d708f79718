import {
  int,
  type RecordOf,
  recordsOf,
  text,
  textOrNone,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('索引ID'),
  /** A `MythShopType`. */
  type: int('类型'),
  name: text('物品名称'),
  /** An item and its count. */
  goodsInfo: text('物品和数量'),
  costType: int('货币类型'),
  costNum: int('货币数量'),
  /** On the mark of the goods; "0" for none. */
  discount: textOrNone('商品折扣'),
};

export type MythGoods = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_shenmishangdian_tbl: MythGoods;
  }
}

/** Decoder of the goods that are sold by offers. */
export class MythShopTpl extends recordsOf(fields) {}
