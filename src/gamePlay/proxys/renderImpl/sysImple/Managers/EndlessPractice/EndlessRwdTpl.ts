import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  /** The last place that gets these rewards. */
  id: int('id'),
  rwd: text('排名奖励'),
};

export type EndlessRwdInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_wujinshilianjiangli_tbl: EndlessRwdInfo;
  }
}

/** Decoder of the rewards by places in the endless trial. */
export class EndlessRwdTpl extends recordsOf(fields) {}
