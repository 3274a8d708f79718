import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  index: int('索引'),
  /** The kind of summon that can bring it. */
  type: int('抽卡类型'),
  id: int('道具ID'),
  star: int('星级'),
  camp: int('阵营'),
  /** Its place among those of the same stars. */
  order: int('顺序'),
  name: text('道具名称'),
  count: int('道具数量'),
  /** The chance in thousandths of a percent. */
  oppo: int('概率'),
  /** What is said about all of these stars. */
  desc: text('概率文本'),
};

export type SummonProInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_zhjiangliyulan_tbl: SummonProInfo;
  }
}

/** Decoder of what summons can bring. */
export class SummonProTpl extends recordsOf(fields, 'index') {}
