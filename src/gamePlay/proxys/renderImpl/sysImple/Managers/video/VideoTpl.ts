import {
  field,
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  index: int('索引'),
  desc: text('页签'),
  /** What its battles can be chosen by: "0" for all, a number, or a range. */
  con: field('筛选条件', (cell) => (cell || '0').split('|')),
  /** A `FightType`. */
  type: int('战斗类型'),
};

export type VideoInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_vedio_tbl: VideoInfo;
  }
}

/** Decoder of the tabs of the hall of battle videos. */
export class VideoTpl extends recordsOf(fields, 'index') {}
