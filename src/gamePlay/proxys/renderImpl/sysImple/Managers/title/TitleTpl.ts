import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('称号ID'),
  name: text('称号名称'),
  order: int('称号排序'),
  /** A picture of the icons, in the list and over figures. */
  titleRes: text('称号图片'),
  eff: text('称号特效'),
  attr: text('称号属性'),
  desc: text('称号说明'),
  /** How it can be had, in markup. */
  appendDesc: text('附加说明'),
  rankType: int('排行榜称号类型'),
  /** Leads to where it can be had. */
  gameActionID: int('行为ID'),
  /** The day of the server on which its event runs, 0 for any. */
  openDay: int('活动时间'),
};

export type TitleInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_title_tbl: TitleInfo;
  }
}

/** Decoder of the titles. */
export class TitleTpl extends recordsOf(fields) {}
