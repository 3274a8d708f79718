import {
  type AttrEntry,
  readAttrList,
  readAttrMap,
} from '#src/game/resource/pattern/resource/templates/attrStrings';
import {
  field,
  int,
  type RecordOf,
  recordsOf,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('英雄等级'),
  /** The tier that the level belongs to, and the star that it needs. */
  insqua: int('升级所需阶数'),
  star: int('升级所需星级'),
  /** Amounts by the numbers of `NewWealthType`; the same as a list. */
  cost: field('升级消耗资源', (cell) => readAttrMap(cell, '|', '_')),
  cost2: field('升级消耗资源', (cell): AttrEntry[] => readAttrList(cell, '|', '_')),
  /** 1 for a level that tasks on the way to a star open one star earlier. */
  task: int('是否挂接任务'),
};

export type CardLevInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_yingxiongshengji_tbl: CardLevInfo;
  }
}

/** Decoder of the levels of heroes. */
export class CardLevTpl extends recordsOf(fields) {}
