import {
  int,
  type RecordOf,
  recordsOf,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  /** Stars of the crystal's heroes together. */
  id: int('星数'),
  /** By how much they raise the bonus, in units of 1/10000. */
  rate: int('加成比例'),
};

export type LCBuffStarInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_xingshujiacheng_tbl: LCBuffStarInfo;
  }
}

/** Decoder of what stars add to the bonus. */
export class LCBuffStarTpl extends recordsOf(fields) {}
