import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('任务ID'),
  /** An item and its count joined by "_", "0" for none. */
  itemCost1: text('道具目标1'),
  itemCost2: text('道具目标2'),
  /** Heroes and their counts, joined by "_", the pairs by "|". */
  cardCost1: text('英雄目标1'),
  /** Camp (-1 for any), star and count joined by "_". */
  cardCost2: text('英雄目标2'),
  /** What the hero gains by it, and by how much its highest level rises. */
  attr: text('任务属性'),
  levMax: text('英雄等级上限'),
};

export type CardStarTaskInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_shengxingrenwu_tbl: CardStarTaskInfo;
  }
}

/** Decoder of the tasks on the way to a star. */
export class CardStarTask extends recordsOf(fields) {}
