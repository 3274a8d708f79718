/*
 * Lists the columns of the ranking table once and derives both the record type and the decoder
 * from them, so a new column is added in `fields` alone. `TplRecords` ties the type to the table's
 * name.
 */
import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('Index'),
  name: text('名称'),
  /** A `RankType`. */
  type: int('排行榜类型'),
  resTime: int('刷新时间'),
  limit: int('上榜条件'),
  num: int('入榜人数'),
  index: int('排行榜总类型'),
  show: int('是否显示在排行榜界面'),
  pic: text('列表展示图'),
};

export type RankInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_paihangbang_tbl: RankInfo;
  }
}

/** Decoder of the rank lists. */
export class RankTpl extends recordsOf(fields) {}
