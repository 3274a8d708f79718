import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('索引'),
  /** A `RechargeType`. */
  type: int('类型'),
  /** Which purchase of the card the row is about. */
  times: int('累计激活次数'),
  name: text('对应名称'),
  ybShow: text('展示元宝数量'),
  ybGet: text('实际领取元宝数量'),
  ybTotal: text('总计可领取数量'),
  days: int('持续天数'),
};

export type MonthCardInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_yueka_tbl: MonthCardInfo;
  }
}

/** Decoder of what the month cards give. */
export class MonthCardTpl extends recordsOf(fields) {}
