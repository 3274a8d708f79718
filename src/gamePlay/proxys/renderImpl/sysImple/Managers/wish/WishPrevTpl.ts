import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('索引'),
  /** The item. */
  cardid: int('道具ID'),
  camp: int('阵营'),
  num: int('道具数量'),
  star: int('星级'),
  /** The chance in hundredths of a percent. */
  oppo: int('概率'),
  name: text('商品名称'),
};

export type WishPrevInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_xzjiangliyulan_tbl: WishPrevInfo;
  }
}

/** Decoder of what wishes can bring. */
export class WishPrevTpl extends recordsOf(fields) {}
