import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('索引ID'),
  camp: int('阵营ID'),
  desc: text('阵营描述'),
  /** Heroes of the camp that it needs. */
  reqNum: int('需要英雄数量'),
  attrs: text('增加属性'),
};

export type FmtInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_zhenyingshuxing_tbl: FmtInfo;
  }
}

/** Decoder of what line-ups gain by heroes of one camp. */
export class FmtTpl extends recordsOf(fields) {}
