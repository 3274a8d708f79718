import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('索引'),
  /** The ranking that it belongs to, as `rankings` numbers its achievements. */
  type: int('成就类型'),
  cond: int('达成条件'),
  reward: text('达成奖励'),
  desc: text('成就描述'),
};

export type RankAchInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_paihangbangchengjiu_tbl: RankAchInfo;
  }
}

/** Decoder of the goals that a whole server reaches. */
export class RankAchTpl extends recordsOf(fields) {}
