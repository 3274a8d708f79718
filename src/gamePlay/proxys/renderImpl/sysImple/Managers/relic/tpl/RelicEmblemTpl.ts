import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('索引'),
  relicID: int('神器ID'),
  name: text('神器名称'),
  attrs: text('属性'),
  level: int('圣印等级'),
  cost: text('消耗道具'),
  /** The level that the relic needs for the next one. */
  relicLev: int('需要神器等级'),
  actPrev: int('需求神器ID'),
};

export type RelicEmblemInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_shenqishengyin_tbl: RelicEmblemInfo;
  }
}

/** Decoder of the emblems of relics. */
export class RelicEmblemTpl extends recordsOf(fields) {}
