import {
  int,
  type RecordOf,
  recordsOf,
  text,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('主键'),
  grpID: int('锦囊ID'),
  name: text('锦囊名称'),
  /** Markup as tables have it. */
  desc: text('技能描述'),
  icon: text('锦囊图标'),
  quality: int('锦囊等级'),
  /** Whom it strengthens; see `HExpdBuffCell`. */
  targetType: int('作用目标'),
  skillInfo: text('附带技能'),
};

export type HExpdBuffInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_ExpeditionSkill_tbl: HExpdBuffInfo;
  }
}

/** Decoder of the buffs of the expedition. */
export class HExpdBuffTpl extends recordsOf(fields) {}
