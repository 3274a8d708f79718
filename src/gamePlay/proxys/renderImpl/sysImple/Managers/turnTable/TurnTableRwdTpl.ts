import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  parm: int('前端索引'),
  /** The bit that tells whether the box was taken. */
  index: int('索引'),
  type: int('类型'),
  rwd: text('道具'),
  luck: int('幸运值'),
};

export type TurnTableRwdInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_zhuanpanjifen_tbl: TurnTableRwdInfo;
  }
}

/** Decoder of the boxes that luck opens. */
export class TurnTableRwdTpl extends recordsOf(fields, 'parm') {}
