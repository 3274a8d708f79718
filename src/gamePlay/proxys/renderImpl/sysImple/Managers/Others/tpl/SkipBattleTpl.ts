import {
  int,
  type RecordOf,
  recordsOf,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  /** A `MapActType`. */
  id: int('序号'),
  /** Whether battles can be skipped as a privilege, and the levels that allow it. */
  priv: int('是否可由特权跳过'),
  cretLev: int('玩家等级'),
  vipLev: int('VIP等级'),
  /** Whether the privilege also opens the double and the triple speed. */
  speedPriv: int('是否由特权解锁2倍3倍速度'),
};

export type SkipBattleInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_tiaoguozhandou_tbl: SkipBattleInfo;
  }
}

/** Decoder of who may skip which battles. */
export class SkipBattleTpl extends recordsOf(fields) {}
