import {
  int,
  type RecordOf,
  recordsOf,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  /** 0, 1 or 2. */
  rank: int('名次'),
  /** A row of the titles. */
  id: int('称号'),
};

export type LadderTitleInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_tiantititle_tbl: LadderTitleInfo;
  }
}

/** Decoder of the titles that the first three wear. */
export class LadderTitleTpl extends recordsOf(fields, 'rank') {}
