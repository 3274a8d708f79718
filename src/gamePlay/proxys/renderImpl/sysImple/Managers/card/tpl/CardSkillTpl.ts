import { readAttrList } from '#src/game/resource/pattern/resource/templates/attrStrings';
import {
  field,
  int,
  type RecordOf,
  recordsOf,
  texts,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  index: int('索引'),
  /** The skill, which has a row for each of its levels. */
  id: int('技能ID'),
  quality: int('技能品质'),
  lev: int('技能等级'),
  /** Items and their counts for this level. */
  itemCost: field('升级消耗道具', (cell) => readAttrList(cell, '|', '_')),
  /** What it costs to forget the skill at this level, and the item that comes back. */
  srcCost: texts('重置消耗资源', '_'),
  itemReturn: texts('重置返还道具', '_'),
};

export type CardSkillInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_juexue_tbl: CardSkillInfo;
  }
}

/** Decoder of the unique skills of heroes. */
export class CardSkillTpl extends recordsOf(fields, 'index') {}
