import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('索引'),
  star: int('英雄星级'),
  /** Items and their counts; an id below 100 is a `CoinType`. */
  cost1: text('奖励1'),
  cost2: text('奖励2'),
};

export type CardBackInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_yingxiongxianji_tbl: CardBackInfo;
  }
}

/** Decoder of what heroes give back when they are sacrificed. */
export class CardBackTpl extends recordsOf(fields) {}
