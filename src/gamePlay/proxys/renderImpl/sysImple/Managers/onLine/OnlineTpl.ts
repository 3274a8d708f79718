import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('ID'),
  /** Seconds in the game. */
  time: int('领取时间'),
  rwd: text('奖励'),
};

export type OnlineInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_zaixianjiangli_tbl: OnlineInfo;
  }
}

/** Decoder of the rewards for time in the game. */
export class OnlineTpl extends recordsOf(fields) {}
