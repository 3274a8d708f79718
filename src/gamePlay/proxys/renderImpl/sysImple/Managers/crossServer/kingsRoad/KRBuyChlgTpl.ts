import {
  int,
  ints,
  type RecordOf,
  recordsOf,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  /** Which purchase it is. */
  id: int('购买次数'),
  /** Kind and number of coins. */
  cost: ints('消耗资源', '_'),
  reqVIPLev: int('需要vip等级'),
};

type KRBuyChlgInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_duanweixiaohao_tbl: KRBuyChlgInfo;
  }
}

/** Decoder of the prices of matches. */
export class KRBuyChlgTpl extends recordsOf(fields) {}
