import { readInts } from '#src/game/resource/pattern/resource/templates/cells';
import {
  field,
  int,
  type RecordOf,
  recordsOf,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('副本id'),
  /** Monsters with their places. */
  monInfo: field('刷怪', (cell = '') => cell.split('|').map((pair) => readInts(pair))),
};

export type InsMonInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_insgenmon_tbl: InsMonInfo;
  }
}

/** Decoder of the line-ups of monsters by battle instance. */
export class InsMonTpl extends recordsOf(fields) {}
