import {
  int,
  type RecordOf,
  recordsOf,
  textOrNone,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('英雄id'),
  /** Level and tier with which the hero is shown. */
  lev: int('展示等级'),
  grade: int('展示阶数'),
  camp: int('所属阵营'),
  order: int('排列顺序'),
  /** The story in markup, "0" for none. */
  desc: textOrNone('人物志'),
  /** The reward, 0 for none. */
  yb: int('奖励元宝'),
};

export type CardLibraInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_HeroMap_tbl: CardLibraInfo;
  }
}

/** Decoder of the encyclopedia of heroes. */
export class CardLibraTpl extends recordsOf(fields) {}
