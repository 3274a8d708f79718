import {
  field,
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';
import { AttrType } from '../../attr/AttrType';

const fields = {
  /** Below 0. */
  id: int('机器人ID'),
  name: text('名字'),
  lev: int('等级'),
  portID: int('头像ID'),
  modelID: int('形象ID'),
  points: int('积分'),
  /** Heroes or monsters, each with its place. */
  cards: field('阵容1', (cell) => AttrType.splitAsPair(cell, '|', '_')),
  cp: int('阵容1战力'),
};

type KRRobotInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_duanweijiqiren_tbl_utf8: KRRobotInfo;
  }
}

/** Decoder of the robots who are matched with players. */
export class KRRobotTpl extends recordsOf(fields) {}
