/*
 * Maps columns of the equipment table to typed properties. The one field list yields both the
 * record type and the base class of the decoder, so the two stay in step.
 */
import { readAttrList, readAttrMap } from './attrStrings';
import { field, int, intOr, ints, type RecordOf, recordsOf, text, texts } from './fields';

/**
 * The column 属性 is read three times, as plain text, as a map and as a list, so a renamed heading
 * must be changed in all three. For bigIcon a cell of 12 becomes 12.png.
 */
const fields = {
  id: int('物品编号'),
  attrs: text('属性'),
  attrDic: field('属性', (cell) => readAttrMap(cell, '|', '_')),
  attrArr: field('属性', (cell) => readAttrList(cell, '|', '_')),
  desc: text('装备下方显示文字'),
  name: text('名称'),
  typeName: text('部位名称'),
  index: int('装备部位'),
  /** A `ClassType`, 3 for all. */
  reqClass: intOr('需求职业', 3),
  insurePrice: int('投保价格'),
  freePrice: int('解绑价格'),
  deadDrop: int('死亡是否掉落'),
  model: int('场景外观'),
  bonusCP: int('额外战力'),
  affixID: int('附加属性'),
  grade: int('阶数'),
  star: int('星级'),
  maxRefLev: int('强化等级上限'),
  reqParagLev: int('转生需求'),
  isLegend: int('是否为远古装备'),
  canMelt: int('是否可熔炼'),
  wingGrade: int('光翼阶数'),
  warBeamGrade: int('战阵阶数'),
  talentID: int('归属天赋'),
  talisGrade: int('护符等阶'),
  grantSkill: int('挂接技能'),
  grantSkillLev: int('挂接技能等级'),
  destroyerEquip: int('是否破坏神装'),
  talentStar: ints('天赋残页星级', '|'),
  suitID: int('套装ID'),
  relationID: int('羁绊类型'),
  maxIntensLev: int('装备强化等级上限'),
  inlayGem: int('是否可镶嵌宝石'),
  bigIcon: field('神器大图', (cell) => `${cell}.png`),
  com: texts('装备合成', '_'),
  cp: int('评分'),
};

export type EquipInfo = RecordOf<typeof fields>;

/**
 * Merges this table's name and row type into the shared interface; it exists for the compiler
 * only.
 */
declare module './TplRecords' {
  interface TplRecords {
    mydb_item_equip_tbl: EquipInfo;
  }
}

/** Decoder of what equipment has beyond an item; by item id. */
export class EquipTpl extends recordsOf(fields) {}
