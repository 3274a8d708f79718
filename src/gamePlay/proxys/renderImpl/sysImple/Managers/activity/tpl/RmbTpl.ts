import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  /** The row of the recharge table that sells it; from 10000000 on it is free. */
  id: int('充值编号'),
  limitCnt: int('可购买次数'),
  /** The event that offers it, or the first of them; and all, joined by "|". */
  mainID: int('活动主id'),
  mainIDs: text('活动主id'),
  rwd: text('奖励道具'),
  name: text('礼包名称'),
  type: int('礼包类型'),
  /** The VIP level that may have it. */
  vip: int('VIP限制'),
  /** Pools to pick from: "id_count_place|id_count_place", places counted from 1; "0" for none. */
  items1: text('选择道具奖池1'),
  items2: text('选择道具奖池2'),
  items3: text('选择道具奖池3'),
};

export type RmbInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_rmblibao_tbl: RmbInfo;
  }
}

/** Decoder of the packs that events sell. */
export class RmbTpl extends recordsOf(fields) {}
