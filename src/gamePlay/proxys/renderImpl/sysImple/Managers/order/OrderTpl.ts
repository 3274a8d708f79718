import {
  int,
  ints,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('订单id'),
  name: text('任务名'),
  /** From 0 to 5; purple from 2 on. */
  quality: int('品质'),
  rwds: text('奖励'),
  energy: int('所需精力值'),
  /** In seconds. */
  time: int('所需时间'),
  /** The stars that heroes need, and the camps that have to be among them. */
  reqQua: int('英雄星级要求'),
  reqType: ints('伙伴类型要求', '|'),
  maxNum: int('最大派遣数量'),
};

export type OrderInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_waimaidingdan_tbl: OrderInfo;
  }
}

/** Decoder of the orders. */
export class OrderTpl extends recordsOf(fields) {}
