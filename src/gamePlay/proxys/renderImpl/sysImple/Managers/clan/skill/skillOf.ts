import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { ClanSkillInfo } from './ClanSkillTpl';

/** What the clan teaches, as battles know it. */
export function skillOf({ skillEn }: ClanSkillInfo) {
  const [id = 0, level = 0] = skillEn.split('_').map(Number);
  return TplTable.getTbl(TplType.SKILL).getTplInfo(id)?.[level];
}
