import {
  int,
  ints,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('索引'),
  relicID: int('神器ID'),
  name: text('神器名称'),
  level: int('精炼等级'),
  /** Added to the number of the relic's skill. */
  dmg: int('伤害加成'),
  /** What the next level costs: an item and a `CoinType`, each with its count. */
  cost1: ints('消耗道具', '_'),
  cost2: ints('消耗资源', '_'),
  /** The level that the relic needs for it, and the relic that must be awake. */
  relicLev: int('需要神器等级'),
  actPrev: int('需求神器ID'),
};

export type RelicRefineInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_shenqijinglian_tbl: RelicRefineInfo;
  }
}

/** Decoder of the refining levels of relics. */
export class RelicRefineTpl extends recordsOf(fields) {}
