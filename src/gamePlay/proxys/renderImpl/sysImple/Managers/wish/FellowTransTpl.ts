import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('索引'),
  camp: int('阵营'),
  star: int('星级'),
  /** An item and its count, joined by "_". */
  cost: text('消耗道具'),
};

export type FellowTransInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_yingxiongzhuanhuan_tbl: FellowTransInfo;
  }
}

/** Decoder of what it costs to exchange heroes. */
export class FellowTransTpl extends recordsOf(fields) {}
