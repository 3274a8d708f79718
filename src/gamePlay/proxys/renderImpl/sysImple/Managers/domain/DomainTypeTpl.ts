import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('领域编号'),
  name: text('领域名称'),
  /** A picture of the atlas. */
  res: text('底图'),
  reqCP: int('所需战力'),
  reqLev: int('所需等级'),
};

export type DomainTypeInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_Territory_tbl: DomainTypeInfo;
  }
}

/** Decoder of the areas. */
export class DomainTypeTpl extends recordsOf(fields) {}
