import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('英雄标识'),
  attrs: text('成长属性'),
};

export type CardAttrInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_cardgrowattr_tbl: CardAttrInfo;
  }
}

/** Decoder of what heroes gain with each level, by their signs. */
export class CardAttrTpl extends recordsOf(fields) {}
