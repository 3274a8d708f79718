import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  index: int('索引'),
  recommandFloor: int('目标参数'),
  desc: text('文字说明'),
  rwd: text('奖励'),
};

export type PracticeTowerRwdInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_shilianzhitamubiao_tbl: PracticeTowerRwdInfo;
  }
}

/** Decoder of the floors for which there are rewards. */
export class PracticeTowerRwdTpl extends recordsOf(fields, 'index') {}
