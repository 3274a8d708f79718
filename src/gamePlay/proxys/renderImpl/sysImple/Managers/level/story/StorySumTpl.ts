import { readInts } from '#src/game/resource/pattern/resource/templates/cells';
import {
  field,
  ints,
  type RecordOf,
  recordsOf,
  text,
  texts,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: text('序号'),
  step: text('名称'),
  sounds: texts('音效', '|'),
  lastTimes: ints('持续时间', '|'),
  offsets: field('图片偏移', (cell) => (cell ? cell.split('|') : []).map((pair) => readInts(pair))),
};

export type StorySumInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_tupianpianyi_tbl: StorySumInfo;
  }
}

/** Decoder of the picture pages of the story: a sound, a time and a way for each picture. */
export class StorySumTpl extends recordsOf(fields) {}
