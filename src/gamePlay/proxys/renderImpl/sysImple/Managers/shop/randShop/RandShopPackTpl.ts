import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('索引'),
  packID: int('组包ID'),
  /** What may be drawn: "item_count_weight_price|..." */
  items: text('物品'),
  /** What the prices are: an item, or else a currency. */
  cost1: int('消耗道具ID'),
  cost2: int('消耗资源ID'),
};

export type RandShopPackInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_shangdianpack_tbl: RandShopPackInfo;
  }
}

/** Decoder of the packs from which the places of such shops are filled. */
export class RandShopPackTpl extends recordsOf(fields) {}
