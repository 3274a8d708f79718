import {
  readAttrList,
  readAttrMap,
} from '#src/game/resource/pattern/resource/templates/attrStrings';
import {
  field,
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('索引'),
  /** A `CardJob`. */
  type: int('职业'),
  /** 0 is a node, 1 a talent or a skill. */
  acton: int('类型'),
  lev: int('等级'),
  /** The place of a node; 1 to 4 are talents, 5 is the skill. */
  order: int('顺序'),
  /** The name, with the progress in brackets. */
  desc: text('前端显示'),
  /** The icon of a talent; the first node has those of all six, joined by "|". */
  pic: text('技能图片'),
  /** All that has been gained up to here. */
  attrs: field('技能效果', (cell) => readAttrList(cell, '|', '_')),
  /** The same by attribute. */
  attrDic: field('技能效果', (cell) => readAttrMap(cell, '|', '_')),
  /** Contribution and gold. */
  cost1: text('消耗资源'),
  /** The items that a skill takes. */
  cost2: text('消耗道具'),
  resetCost: text('重置消耗资源'),
  resetBack: text('重置返还道具'),
  /** A skill and its level. */
  skillEn: text('可使用技能'),
  needFloor: int('点亮需要层数'),
  needJob: int('升级需要本职业属性等级'),
  needAll: int('升级需要三职业属性等级'),
};

export type ClanSkillInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_guildskill_tbl: ClanSkillInfo;
  }
}

/** Decoder of what members learn for the heroes of each job. */
export class ClanSkillTpl extends recordsOf(fields) {}
