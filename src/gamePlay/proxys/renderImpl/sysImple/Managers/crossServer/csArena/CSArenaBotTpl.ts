import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  /** Below 0. */
  id: int('机器人id'),
  name: text('名字_su8'),
  level: int('等级'),
  /** Portrait, a row of the appearances. */
  head: int('头像id'),
  /** Model of the figure. */
  body: int('形象id'),
  cp1: int('阵容1战力'),
  cp2: int('阵容2战力'),
  cp3: int('阵容3战力'),
  /** Monsters with their places. */
  fmt1: text('阵容1'),
  fmt2: text('阵容2'),
  fmt3: text('阵容3'),
};

export type CSArenaBotInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_kflt_jiqiren_tbl_utf8: CSArenaBotInfo;
  }
}

/** Decoder of the robots who stand in the ring. */
export class CSArenaBotTpl extends recordsOf(fields) {}
