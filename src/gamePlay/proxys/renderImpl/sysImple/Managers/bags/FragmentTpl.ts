import { readAttrList } from '#src/game/resource/pattern/resource/templates/attrStrings';
import {
  field,
  int,
  intOr,
  type RecordOf,
  recordsOf,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('碎片ID'),
  type: int('碎片类型'),
  reqNum: int('消耗数量'),
  products: field('获得道具', (cell) => readAttrList(cell, '|', '_')),
  rdTip: int('是否红点提示'),
  starNum: int('星级'),
  /** A `CardJob`, -1 for any. */
  job: intOr('职业', -1),
  /** A `CardCamp`, -1 for any. */
  camp: intOr('阵营', -1),
};

export type FragmentInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_suipian_tbl: FragmentInfo;
  }
}

/** Decoder of the fragments that heroes are made of. */
export class FragmentTpl extends recordsOf(fields) {}
