import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('索引'),
  rank: int('面板排序'),
  sysID: int('功能id'),
  sysName: text('功能名称'),
  rwdPrev: text('奖励展示'),
  bgRes: text('底图'),
  desc: text('文字描述'),
};

export type TrainingInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_lilian_tbl: TrainingInfo;
  }
}

/** Decoder of the rows of the trials. */
export class TrainingTpl extends recordsOf(fields) {}
