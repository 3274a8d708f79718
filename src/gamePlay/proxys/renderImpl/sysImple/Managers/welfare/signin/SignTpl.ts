import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  /** A day of the month. */
  index: int('累计登陆天数'),
  /** Its reward in January, March and so on, and in the months between them. */
  rwd1: text('可领取奖励(单)'),
  rwd2: text('可领取奖励(双)'),
  /** Ingots that must be bought for the second reward. */
  yb: int('保底充值金额(元宝)'),
};

export type SignInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_qdjiangli_tbl: SignInfo;
  }
}

/** Decoder of the calendar's rewards. */
export class SignTpl extends recordsOf(fields, 'index') {}
