import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('索引|index'),
  /** The event. */
  mainID: int('主条目|mainId'),
  /** The number of the entry, from 1 on. */
  subID: int('子条目|subId'),
  type: int('类型|conditionType'),
  /** What they mean, each page says. */
  param1: int('关键字1|key1'),
  param2: int('关键字2|key2'),
  param3: int('关键字3|key3'),
  param4: int('关键字4|key4'),
  needItems: text('所需物品|needItem'),
  rwd0: text('奖励物品（战）|awardItem'),
  rwd1: text('奖励物品（法）|awardItem'),
  rwd2: text('奖励物品（道）|awardItem'),
  typeImage: text('类型图片|Typeimage'),
  tabBgRes: text('类型数字|Digital'),
  desc: text('文字1|text1'),
  bgRes: text('文字2|text2'),
  /** How often it can be taken or bought. */
  limitCnt: int('次数限制|limitNum'),
};

export type ActivitySubInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_huodongzi_tbl: ActivitySubInfo;
  }
}

/** Decoder of the entries of events. */
export class ActivitySubTpl extends recordsOf(fields) {}
