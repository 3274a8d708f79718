import {
  field,
  firstRecordsOf,
  int,
  type RecordOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const picture = (column: string) => field(column, (cell) => `${cell}.png`);

const fields = {
  /** From 1 to 7. */
  index: int('排序'),
  /** Login days; also the bit that tells whether the free gift was taken. */
  day: int('累计登录天数'),
  /** The goods that are offered on the day; their id stands for the free gift too. */
  rechargeid: int('充值类型id'),
  res1: picture('七天登录资源图'),
  text1: text('文字1'),
  rwd1: text('七天登录奖励'),
  res2: picture('限时特惠资源图'),
  text2: text('文字2'),
  rwd2: text('限时特惠奖励'),
};

export type AddLoginInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_QiTianHaoLi_tbl: AddLoginInfo;
  }
}

/** Decoder of the gifts of the first seven days. */
export class AddLoginTpl extends firstRecordsOf(fields, 'index') {}
