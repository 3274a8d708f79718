import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  /** The last place that gets these rewards. */
  id: int('ID'),
  rwd4Daily: text('每日奖励'),
  rwd4Version: text('赛季奖励'),
  rwd4Suc: text('挑战成功奖励'),
  rwd4Lose: text('挑战失败奖励'),
};

export type ArenaBandInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_jingjichangjiangli_tbl: ArenaBandInfo;
  }
}

/** Decoder of the rewards by places. */
export class ArenaTpl extends recordsOf(fields) {}
