import { readAttrList } from '#src/game/resource/pattern/resource/templates/attrStrings';
import {
  field,
  int,
  type RecordOf,
  recordsOf,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('ID'),
  /** By which the server knows the option. */
  type: int('类型'),
  /** What one use after the other costs; nothing for a free option. */
  cost: field('消耗资源', (cell) => readAttrList(cell, '|', '_')),
  /** Minutes of the adventure whose gold it gives. */
  times: int('挂机时间'),
  /** Uses between two refreshes, and those that an event adds. */
  buy: int('购买次数'),
  extraCount: int('活动额外次数'),
};

export type GoldInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_dianjin_tbl: GoldInfo;
  }
}

/** Decoder of the gold exchange. */
export class GoldTpl extends recordsOf(fields) {}
