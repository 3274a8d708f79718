import {
  int,
  type RecordOf,
  recordsOf,
  text,
  texts,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  index: int('索引'),
  type: int('道具类型'),
  lev: int('材料等阶'),
  /** Quality and number of the runes that are forged. */
  quality: int('材料品质'),
  cnt: int('材料数量'),
  /** The rune item that a success brings. */
  sucItems: text('成功获得符文'),
  /** In 1/10000. */
  rate: int('成功率'),
  /** An amount of a currency. */
  cost: texts('消耗资源', '_'),
  failItems: text('失败获得道具'),
  reqLev: int('需要等级'),
};

export type RuneComInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_fuwenhecheng_tbl: RuneComInfo;
  }
}

/** Decoder of what runes are forged into. */
export class RuneComTpl extends recordsOf(fields, 'index') {}
