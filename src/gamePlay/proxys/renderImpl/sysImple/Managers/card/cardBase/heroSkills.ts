import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { Logger } from '#src/vemo/tools/log/Logger';
import type { SkillInfo } from '../../combat/tpl/SkillTpl';
import type { TippedSkill } from '../../tips/SkillTips';
import type { HeroTpl } from './CardRecord';

/** The skills of a row: all but the blow that every hero has, each once. */
export function heroSkills({ skills, id }: HeroTpl): TippedSkill[] {
  // Of two levels of a skill the first one holds.
  const pairs = StrTools.splitAsInts(skills).reverse();
  const levels = new Map(pairs.map(([skill = 0, level = 1]) => [skill, level]));
  if (levels.size < pairs.length) Logger.getMe().error(`技能重复,机器人id->${id}`, 'heroSkills');
  const sorted = [...levels].sort(([a], [b]) => a - b).slice(1);
  return sorted.flatMap(([skill, level]) => {
    const baseInfo = skillOfLevel(skill, level);
    return baseInfo ? [{ baseInfo, act: true }] : [];
  });
}

/** The row of a skill at a level. */
export function skillOfLevel(id: number, level: number): SkillInfo | null {
  return TplTable.getTbl(TplType.SKILL).getTplInfo(id)?.[level] ?? null;
}
