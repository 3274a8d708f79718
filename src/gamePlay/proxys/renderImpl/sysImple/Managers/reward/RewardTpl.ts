import {
  firstRecordsOf,
  int,
  type RecordOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  index: int('排序'),
  /** The cycle that the row belongs to. */
  grade: int('轮数'),
  /** 1 by the daily score, 2 by the war score. */
  type: int('战令类型'),
  /** The row's bit among the rewards taken. */
  order: int('奖励排序'),
  /** The score that the row takes. */
  con: int('领取条件值'),
  /** What buys the pass. */
  rechargeid: int('充值类型id'),
  /** Name of the score. */
  name: text('积分名称'),
  /** Labels of the button that buys the pass, before and after. */
  text: text('激活文本'),
  actText: text('已激活文本'),
  free: text('免费奖励'),
  rmb: text('付费奖励'),
  /** What the purchase itself gives, and what it opens. */
  actRwd: text('战令激活奖励'),
  showRwd: text('前端展示奖励'),
};

export type RewardInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_ZhanLing_tbl: RewardInfo;
  }
}

/** Decoder of the season pass. */
export class RewardTpl extends firstRecordsOf(fields, 'index') {}
