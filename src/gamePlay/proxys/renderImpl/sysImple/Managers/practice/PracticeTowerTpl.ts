import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  index: int('索引'),
  /** The battle instance of the floor. */
  insID: int('副本编号'),
  model: text('守关模型'),
  recommandCP: int('推荐战力'),
  first4Com: text('首通奖励'),
  rwd4Com: text('通关奖励'),
  rwd4MopUp: text('扫荡奖励'),
  type: text('关卡类型'),
};

export type PracticeTowerInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_shilianzhitajiangli_tbl: PracticeTowerInfo;
  }
}

/** Decoder of the floors of the tower. */
export class PracticeTowerTpl extends recordsOf(fields, 'index') {}
