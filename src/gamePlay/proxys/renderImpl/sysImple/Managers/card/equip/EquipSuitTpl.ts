import { readAttrList } from '#src/game/resource/pattern/resource/templates/attrStrings';
import {
  field,
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('索引ID'),
  /** The suit, which has a row for each of its steps. */
  suitID: int('套装ID'),
  name: text('套装名称'),
  desc: text('套装描述'),
  suitLev: int('套装等级'),
  /** Worn pieces that the step needs. */
  process: int('套装收集进度'),
  equipLev: int('装备等级'),
  attrs: field('套装属性', (cell) => readAttrList(cell, '|', '_')),
};

export type EquipSuitInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_item_equiptz_tbl: EquipSuitInfo;
  }
}

/** Decoder of the suits of equipment. */
export class EquipSuitTpl extends recordsOf(fields) {}
