import {
  int,
  type RecordOf,
  recordsOf,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  index: int('索引'),
  /** The skill and its level. */
  id: int('技能ID'),
  lev: int('技能等级'),
  /** 1 to 4: the tab of the list of rune skills. */
  quality: int('技能品质'),
  /** The corner mark, 0 to 3: how much the skill is worth. */
  type: int('角标类型'),
};

export type RuneSkillInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_fuwenjineng_tbl: RuneSkillInfo;
  }
}

/** Decoder of the skills that runes can carry. */
export class RuneSkillTpl extends recordsOf(fields, 'index') {}
