import {
  int,
  type RecordOf,
  recordsOf,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  /** The how manieth purchase of the day it is. */
  id: int('ID'),
  reqYB: int('快速战斗次数购买价格'),
};

export type QuickHuntCostInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_shuzhibianhua_tbl: QuickHuntCostInfo;
  }
}

/** Decoder of the prices of quick battles. */
export class QuickHuntCostTpl extends recordsOf(fields) {}
