import {
  int,
  type RecordOf,
  recordsOf,
  text,
  texts,
} from '#src/game/resource/pattern/resource/templates/fields';
import type { TplRow } from '#src/game/resource/pattern/resource/templates/TplBase';

// Lines and skills are what can be rolled: pairs such as "2_80|2_100", or "0" for none.
const fields = {
  id: int('符文ID'),
  name: text('符文名称'),
  icon: text('符文图标'),
  score: int('评分'),
  /** The tier, under which the server counts re-rolls. */
  lev: int('符文等阶'),
  quality: int('符文品质'),
  /** A re-roll costs this amount of a currency, */
  srcCost: texts('洗练消耗资源', '_'),
  /** and so many of an item. */
  itemCost: texts('洗练消耗道具', '_'),
  failItems: text('合成失败材料_数量'),
  attr1: text('属性1'),
  attr2: text('属性2'),
  attr3: text('属性3'),
  skill1: text('技能1'),
  skill2: text('技能2'),
  /** Re-rolls that lead to a super re-roll; 0 for none. */
  superCnt: int('超级洗练次数'),
  /** The item that the rune is shown as. */
  dwBaseId: int('道具ID'),
};

export type RuneAttrInfo = RecordOf<typeof fields> & { attrs: string[]; skills: string[] };

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_fuwenshuxing_tbl: RuneAttrInfo;
  }
}

/** Decoder of the kinds of runes. */
export class RuneAttrTpl extends recordsOf(fields) {
  override getCustome(data: TplRow[]): Record<string, RuneAttrInfo> {
    const records = Object.entries(super.getCustome(data)).map(([id, row]) => {
      const attrs = [row.attr1, row.attr2, row.attr3];
      return [id, { ...row, attrs, skills: [row.skill1, row.skill2] }];
    });
    return Object.fromEntries(records);
  }
}
