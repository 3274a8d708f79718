import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('索引'),
  round: int('轮数'),
  /** Days with a recharge; also the bit that tells whether the reward was taken. */
  days: int('累计充值天数'),
  name: text('奖励名称'),
  /** Ingots that must be bought in a day for it to count. */
  yb: int('最少充值金额(元宝)'),
  rwd: text('对应奖励'),
};

export type WealLeapInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_JThaoli_tbl: WealLeapInfo;
  }
}

/** Decoder of the rewards for days with a recharge. */
export class WealLeapTpl extends recordsOf(fields) {}
