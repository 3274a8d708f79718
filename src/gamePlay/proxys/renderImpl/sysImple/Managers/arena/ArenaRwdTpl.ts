import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('ID'),
  rwd: text('奖励'),
  resID: text('宝箱图标'),
  /** Fights of the season that open the box. */
  cnt: int('次数'),
};

export type ArenaBoxInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_jingjichangzhoujiangli_tbl: ArenaBoxInfo;
  }
}

/** Decoder of the boxes of a season. */
export class ArenaRwdTpl extends recordsOf(fields) {}
