import {
  int,
  ints,
  type RecordOf,
  recordsOf,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('索引'),
  /** Values of `MapActType`. */
  actList: ints('活动地图类型', '|'),
  /** 1 shows the pieces in these activities only, 0 everywhere else. */
  showInAct: int('活动中显示'),
};

export type ActHideInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_jiemianguihua_tbl: ActHideInfo;
  }
}

/** Decoder of the rules by which pieces of the interface hide. */
export class ActHideTpl extends recordsOf(fields) {}
