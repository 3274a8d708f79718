import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('英雄ID'),
  way: int('升星方式'),
  /** The hero that it becomes. */
  newID: int('升星英雄'),
  /** Heroes and their counts, joined by "_", the pairs by "|". */
  cost1: text('升星消耗英雄池1'),
  /** The same with camp (-1 for any), star and count. */
  cost2: text('升星消耗英雄池2'),
  /** Items and their counts. */
  srcCost: text('消耗材料'),
  /** Ids of tasks joined by "|", "0" for none. */
  task: text('挂接升星任务'),
  /** Level of the crystal that it needs. */
  lev: int('水晶等级要求'),
};

export type CardStarInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_yingxiongshengxing_tbl: CardStarInfo;
  }
}

/** Decoder of how heroes get their next star. */
export class CardStarTpl extends recordsOf(fields) {}
