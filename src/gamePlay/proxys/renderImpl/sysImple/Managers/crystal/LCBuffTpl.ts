import { readAttrList } from '#src/game/resource/pattern/resource/templates/attrStrings';
import {
  field,
  int,
  type RecordOf,
  recordsOf,
  texts,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('等级'),
  attrs: field('属性', (cell) => readAttrList(cell, '|', '_')),
  /** What it costs to reach the level. */
  reqItem: texts('升级消耗道具', '_'),
  reqRes: texts('升级消耗资源', '_'),
  /** Seconds for a pill, and how many can be made at once. */
  stuffT: int('炼制时间'),
  stuffNum: int('单次炼制上限'),
};

export type LCBuffInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_yingxiongtisheng_tbl: LCBuffInfo;
  }
}

/** Decoder of the levels of the star bonus. */
export class LCBuffTpl extends recordsOf(fields) {}
