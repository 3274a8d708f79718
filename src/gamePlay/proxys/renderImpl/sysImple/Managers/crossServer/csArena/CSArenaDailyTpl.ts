import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  /** From 0, which is also its bit among those that were taken. */
  id: int('宝箱索引'),
  /** Challenges of the day that open the box. */
  time: int('次数'),
  rwds: text('奖励'),
};

export type CSArenaDailyInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_kflt_baoxiang_tbl: CSArenaDailyInfo;
  }
}

/** Decoder of the boxes of the day in the ring. */
export class CSArenaDailyTpl extends recordsOf(fields) {}
