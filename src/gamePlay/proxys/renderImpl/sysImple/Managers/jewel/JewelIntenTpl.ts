import {
  int,
  levelsOf,
  type RecordOf,
  text,
  textOrNone,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('异宝ID'),
  name: text('异宝名称_su8'),
  level: int('强化等级'),
  cost: text('强化消耗'),
  /** What the level adds to the jewel's own attributes. */
  attrs: text('基础属性'),
  buff: text('强化效果'),
  buffDesc: textOrNone('强化效果文本_su8'),
};

export type JewelIntenInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_yibaoqianghua_tbl_utf8: (JewelIntenInfo | undefined)[];
  }
}

/** Decoder of the levels of jewels: by jewel its rows, each at the index of its level. */
export class JewelIntenTpl extends levelsOf(fields) {}
