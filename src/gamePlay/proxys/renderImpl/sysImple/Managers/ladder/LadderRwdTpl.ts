import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  /** The last place that gets these rewards, from 0. */
  rank: int('排名'),
  rwd: text('赛季奖励显示'),
  weekRwd: text('特殊奖励显示'),
};

export type LadderRwdInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_tiantijiangli_tbl: LadderRwdInfo;
  }
}

/** Decoder of the rewards by places. */
export class LadderRwdTpl extends recordsOf(fields, 'rank') {}
