/*
 * Finds the table row for a cast by trying the skin's variant of the skill first and the plain
 * skill after it.
 */
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { SkillInfo } from '../tpl/SkillTpl';
import type { CastRecord, CombatUnit } from './CombatRecord';

/** The row of a skill that somebody casts: a skin may give some a look of their own. */
export function skillRow(
  caster: CombatUnit | null,
  { skillid, skilllv }: CastRecord,
): SkillInfo | undefined {
  const prefix = caster?.fashion ? skinPrefix(caster, caster.fashion) : 0;
  const table = TplTable.getTbl(TplType.SKILL);
  // The id is joined as text, not added: prefix 5 and skill 1202 give `51202`. If that skill or
  // its level is missing, the plain one serves.
  const own = prefix ? table.findTplInfo(`${prefix}${skillid}`)?.[skilllv] : undefined;
  return own ?? table.getTplInfo(skillid)?.[skilllv];
}

/**
 * Returns 0 for an unknown skin or one without a prefix, which skips the variant.
 */
function skinPrefix({ cardpos }: CombatUnit, skin: number): number {
  const row =
    cardpos < 0
      ? TplTable.getTbl(TplType.RELIC_FASHION).getTplInfo(skin)
      : TplTable.getTbl(TplType.CARD_FEATURE).getTplInfo(skin);
  return row?.skillIDOff ?? 0;
}
