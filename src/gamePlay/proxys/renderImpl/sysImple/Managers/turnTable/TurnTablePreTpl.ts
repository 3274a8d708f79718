import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  index: int('索引'),
  type: int('类型'),
  /** In hundredths of a percent. */
  probability: int('概率'),
  name: text('物品名称'),
};

export type TurnTablePreInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_zhuanpanjiangliyulan_tbl: TurnTablePreInfo;
  }
}

/** Decoder of how likely the prizes are. */
export class TurnTablePreTpl extends recordsOf(fields, 'index') {}
