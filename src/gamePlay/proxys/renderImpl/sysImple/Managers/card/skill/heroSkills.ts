import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { Logger } from '#src/vemo/tools/log/Logger';
import type { TippedSkill } from '../../tips/SkillTips';
import type { HeroTpl } from '../cardBase/CardRecord';
import { describe } from './SkillSlot';

/** The skills of a row: all but the blow that every hero has, each once. */
export function heroSkills({ skills, id }: HeroTpl): TippedSkill[] {
  // Of two levels of a skill the first one holds.
  const pairs = StrTools.splitAsInts(skills).reverse();
  const levels = new Map(pairs.map(([skill = 0, level = 1]) => [skill, level]));
  if (levels.size < pairs.length) Logger.getMe().error(`技能重复,机器人id->${id}`, 'heroSkills');
  const sorted = [...levels].sort(([a], [b]) => a - b).slice(1);
  return sorted.flatMap(([skill, level]) => {
    const baseInfo = describe(skill, level);
    return baseInfo ? [{ baseInfo, act: true }] : [];
  });
}
