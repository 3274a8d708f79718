import {
  firstRecordsOf,
  int,
  type RecordOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  index: int('排序'),
  /** What the fund pays for: 1 levels, 2 stages of the adventure, 3 floors of the tower. */
  type: int('基金类型'),
  /** From 1; each grade is bought by itself. */
  grade: int('阶段'),
  /** The bit of the reward among those that were taken. */
  order: int('阶段奖励排序'),
  rechargeid: int('充值档位id'),
  desc: text('文字'),
  rwd: text('奖励'),
  /** How far the player must have come. */
  req: int('奖励领取条件'),
  res: text('美术宣传图'),
  tabRes: text('页签图'),
};

export type FundInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_ChaoZhiJin_tbl: FundInfo;
  }
}

/** Decoder of the funds. */
export class FundTpl extends firstRecordsOf(fields, 'index') {}
