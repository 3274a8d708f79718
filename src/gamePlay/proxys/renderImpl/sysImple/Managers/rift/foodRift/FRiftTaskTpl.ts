import {
  int,
  type RecordOf,
  recordsOf,
  text,
  textOrNone,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('索引'),
  /** A `FRiftTaskType`. */
  type: int('类型'),
  /** The rows of a type with the same number are the options of one question. */
  group: int('问题编号'),
  index: int('选项'),
  port: text('半身像资源'),
  quest: text('题目显示'),
  answer: text('选项显示'),
  /** A currency and its amount; "0" for nothing. */
  cost: text('选项消耗'),
  right: int('是否正确'),
  rate: text('倍率'),
  rwdInfo: text('奖励道具'),
  getBuff: int('奖励buff'),
  /** Floats up when the option is chosen; "0" for nothing. */
  tipMsg: textOrNone('事件飘字'),
};

export type FRiftTask = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_shenjiedati_tbl: FRiftTask;
  }
}

/** Decoder of what is said and offered in events. */
export class FRiftTaskTpl extends recordsOf(fields) {}
