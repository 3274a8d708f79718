import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  index: int('索引'),
  /** The highest level of the player for which the row holds. */
  lev: int('等级'),
  type: int('类型'),
  items: text('道具'),
  pos: text('位置'),
  /** Ingots for other prizes. */
  cost: int('刷新消耗元宝'),
  /** An item and its count for one draw, and for many. */
  src1: text('单次消耗'),
  src10: text('多次消耗'),
  /** The VIP level for many draws at once. */
  vip: int('多抽vip限制'),
};

export type TurnTableInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_zhuanpanwupin_tbl: TurnTableInfo;
  }
}

/** Decoder of what the wheels cost, by the level of the player. */
export class TurnTableTpl extends recordsOf(fields, 'index') {}
