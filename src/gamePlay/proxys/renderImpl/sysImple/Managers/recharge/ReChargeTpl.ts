import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('编号|id'),
  /** What stands on the buttons that buy it. */
  name: text('名称'),
  /** In yuan. */
  needMoney: int('需要金额|needMoney'),
  yb: int('获得元宝'),
  resID: text('展示图片id'),
  chargeType: int('付费类型'),
  channelType: int('渠道类型'),
  /** Added to the first purchase. */
  firstCharge: int('首充赠送元宝'),
  actID: int('对应活动id'),
  desc: text('备注'),
};

export type ReChargeInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_recharge_tbl: ReChargeInfo;
  }
}

/** Decoder of what is sold for money. */
export class ReChargeTpl extends recordsOf(fields) {}
