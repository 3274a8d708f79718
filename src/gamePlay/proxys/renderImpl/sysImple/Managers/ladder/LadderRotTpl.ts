import {
  head,
  int,
  type RecordOf,
  recordsOf,
  team,
  textOrNone,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  /** The place that the robot holds at the beginning, from 0. */
  rank: int('排名'),
  id: int('机器人id'),
  name: head('名字'),
  sex: int('性别'),
  lev: int('等级'),
  cp: int('战力'),
  card: team('阵容'),
  /** A picture of the icons; "0" for the portrait of the sex. */
  head: textOrNone('头像'),
  /** The model of the figure, 0 for that of the sex. */
  body: int('形象'),
};

export type LadderRotInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_tiantijiqiren_tbl: LadderRotInfo;
  }
}

/** Decoder of the robots who hold what nobody has taken. */
export class LadderRotTpl extends recordsOf(fields, 'rank') {}
