import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { CastRecord, CombatUnit } from './CombatRecord';
import type { SkillInfo } from './SkillTpl';

/** The row of a skill that somebody casts: a skin may give it a look of its own. */
export function skillRow(
  caster: CombatUnit | null,
  { skillid, skilllv }: CastRecord,
): SkillInfo | undefined {
  const prefix = caster?.fashion ? skinPrefix(caster, caster.fashion) : 0;
  const id = prefix ? Number(`${prefix}${skillid}`) : skillid;
  return TplTable.getTbl(TplType.SKILL).getTplInfo(id)?.[skilllv];
}

function skinPrefix({ cardpos }: CombatUnit, skin: number): number {
  const row =
    cardpos < 0
      ? TplTable.getTbl(TplType.RELIC_FASHION).getTplInfo(skin)
      : TplTable.getTbl(TplType.CARD_FEATURE).getTplInfo(skin);
  return row?.skillIDOff ?? 0;
}
