import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('排序'),
  /** The number of the tier, from 1. */
  type: int('累充类型'),
  /** The login day of the reward, from 1, and its bit among those that were taken. */
  days: int('累计登陆天数'),
  rwds: text('奖励'),
  desc1: text('文本1'),
  /** What the tier is worth, and what it is about; in its first row. */
  desc2: text('文本2'),
  desc3: text('文本3'),
  yb: int('需求充值元宝数量'),
  tabRes: text('页签图片'),
  pic: text('美宣图片'),
};

export type LuxuryChargeInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_HaoHuaShouChong_tbl: LuxuryChargeInfo;
  }
}

/** Decoder of the rewards for large recharges. */
export class LuxuryChargeTpl extends recordsOf(fields) {}
