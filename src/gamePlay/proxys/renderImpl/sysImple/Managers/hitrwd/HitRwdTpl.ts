import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('序号'),
  /** Seconds. */
  duration: int('持续时间'),
  /** In yuan. */
  price: int('礼包价格'),
  /** How much more than its price the pack is worth, in percent. */
  percent: int('返利比'),
  /** How often or how far, for the server. */
  val: int('触发值'),
  /** A `HitRwdType`. */
  type: int('触发类型'),
  actID: int('礼包id'),
  desc: text('礼包说明'),
  name: text('礼包名称'),
  rwd: text('奖励道具'),
  rechargeID: int('充值表id'),
};

export type HitRwdInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_qiyulibao_tbl: HitRwdInfo;
  }
}

/** Decoder of the packs that are offered for a short time. */
export class HitRwdTpl extends recordsOf(fields) {}
