import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  /** The last of the places. */
  id: int('排名索引'),
  srwds: text('赛季奖励'),
};

export type CSArenaRankInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_kflt_jiangli_tbl: CSArenaRankInfo;
  }
}

/** Decoder of what the places in the ring are rewarded with. */
export class CSArenaRankTpl extends recordsOf(fields) {}
