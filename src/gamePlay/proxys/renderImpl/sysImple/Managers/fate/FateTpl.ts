import { readAttrList } from '#src/game/resource/pattern/resource/templates/attrStrings';
import {
  field,
  int,
  type RecordOf,
  recordsOf,
  text,
  textOrNone,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('索引'),
  /** The item that stands for it. */
  fateID: int('运势id'),
  name: text('运势名称'),
  level: int('等级'),
  /** An effect in place of the icon, 0 for none. */
  eff: int('运势特效'),
  /** A hero wears one of each type. */
  type: int('运势类型'),
  /** Experience, counted from the first level on, above which this level begins. */
  upExp: int('升级经验'),
  attrs: field('属性', (cell) => readAttrList(cell, '|', '_')),
  /** What it is worth when another one devours it. */
  exp: int('基础经验'),
  /** "0" for none. */
  desc: textOrNone('运势特效描述'),
  /** 1 for those that are only devoured, never worn. */
  isExpProp: int('是否经验道具'),
  /** 1 when the sum of what a hero wears tells the description. */
  showAttr: int('总属性面板是否显示特效描述'),
  /** Combat power besides that of the attributes. */
  exCP: int('额外战力'),
};

export type FateInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_yunshi_tbl: FateInfo;
  }
}

/** Decoder of the levels of fortunes. */
export class FateTpl extends recordsOf(fields) {}
