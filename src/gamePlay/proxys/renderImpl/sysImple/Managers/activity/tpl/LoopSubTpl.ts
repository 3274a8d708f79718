import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('索引|index'),
  mainID: int('主条目|mainId'),
  subID: int('子条目|subId'),
  type: int('类型|conditionType'),
  param1: int('关键字1|key1'),
  param2: int('关键字2|key2'),
  param3: int('关键字3|key3'),
  param4: int('关键字4|key4'),
  rwd0: text('奖励物品1|awardItem'),
  rwd1: text('奖励物品2|awardItem'),
  tabBgRes: text('类型数字|Digital'),
  desc: text('文字1|text1'),
  bgRes: text('文字2|text2'),
  limitCnt: int('次数限制|limitNum'),
};

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_xunhuanhuodongB_tbl: RecordOf<typeof fields>;
  }
}

/** Decoder of the entries of events that come back. */
export class LoopSubTpl extends recordsOf(fields) {}
