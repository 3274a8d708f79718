import {
  int,
  type RecordOf,
  recordsOf,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('索引ID'),
  /** The number of the cell among those of its type. */
  gid: int('格子索引'),
  /** 0 for fortunes, 1 for runes, 2 for unique skills. */
  type: int('类型'),
  /** Stars and level of a hero that open the cell. */
  star: int('需要星级'),
  lev: int('需要等级'),
};

export type FateGridInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_opengrids_tbl: FateGridInfo;
  }
}

/** Decoder of the cells of heroes and what opens them. */
export class FateGridTpl extends recordsOf(fields) {}
