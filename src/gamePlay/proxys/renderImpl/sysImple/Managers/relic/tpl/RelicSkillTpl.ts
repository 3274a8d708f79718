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
  skillID: int('技能ID'),
  name: text('技能名称'),
  level: int('技能等级'),
  /** What the next level costs: an item and a `CoinType`, each with its count. */
  cost1: ints('升级物品消耗', '_'),
  cost2: ints('升级资源消耗', '_'),
  /** The level that the relic needs for it, and the relic that must be awake. */
  relicLev: int('需要神器等级'),
  actPrev: int('需求神器ID'),
};

export type RelicSkillInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_shenqijineng_tbl: RelicSkillInfo;
  }
}

/** Decoder of the skill levels of relics. */
export class RelicSkillTpl extends recordsOf(fields) {}
