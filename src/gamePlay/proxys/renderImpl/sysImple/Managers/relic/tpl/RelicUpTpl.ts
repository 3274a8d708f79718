import {
  int,
  ints,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('索引ID'),
  relicID: int('神器ID'),
  level: int('神器等级'),
  /** At the beginning of the level. */
  attrs: text('属性'),
  expAttrs: text('经验属性'),
  /** What one request costs at this level: an item and a `CoinType`, each with its count. */
  cost1: ints('升级物品消耗', '_'),
  cost2: ints('升级资源消耗', '_'),
  maxExp: int('升级所需经验'),
  /** The relic that must be awake. */
  actPrev: int('需求神器ID'),
};

export type RelicUpInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_shenqishengji_tbl: RelicUpInfo;
  }
}

/** Decoder of the levels of relics. */
export class RelicUpTpl extends recordsOf(fields) {}
