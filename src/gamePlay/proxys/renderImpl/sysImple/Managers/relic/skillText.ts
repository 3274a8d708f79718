import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import type { AttrEntry } from '#src/game/resource/pattern/resource/templates/attrStrings';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { AttrType } from '../attr/AttrType';
import type { SkillInfo } from '../combat/tpl/SkillTpl';
import { growthRow } from './growthRow';
import type { Relic } from './Relics';
import type { RelicInfo } from './RelicTpl';

/** A relic with its row. */
export interface RelicWithRow {
  tpl: RelicInfo;
  data: Relic;
}

/** Skill levels that make the whole team stronger. */
export const milestones = [4, 8, 12];

/** The number in a skill's text that grows by refining. */
const mark = /@(\d+)@/;

export function relicSkill({ skill }: RelicInfo, level: number): SkillInfo | undefined {
  return TplTable.getTbl(TplType.SKILL).getTplInfo(skill)?.[level];
}

/** What refining adds to the number of the relic's skill. */
export function refineBonus({ index, jllev }: Relic): number {
  return growthRow(TplType.RELIC_REFINE, index, jllev)?.dmg ?? 0;
}

/** What the relic's skill does, in markup; `refined` writes out what refining adds. */
export function skillText({ tpl, data }: RelicWithRow, refined = true, short = false): string {
  const row = relicSkill(tpl, data.skilllev);
  const text = StrTools.formatHTML((short ? row?.effSum : row?.effDesc) ?? '');
  const bonus = refineBonus(data);
  return text.replace(mark, (_, number) =>
    refined ? `${Number(number) + bonus}(${number}+${bonus})` : number,
  );
}

/** The same without marks and bonuses. */
export function plainSkillText({ tpl, data }: RelicWithRow): string {
  return StrTools.formatHTML(relicSkill(tpl, data.skilllev)?.effDesc ?? '').replaceAll('@', '');
}

export function damageOf(skill: SkillInfo | undefined): number {
  return Number(mark.exec(skill?.effSum ?? '')?.[1] ?? 0);
}

/** What the team has at a level of the relic's skill. */
export function teamAttrs(tpl: RelicInfo, level: number): AttrEntry[] {
  return AttrType.splitAsPair(relicSkill(tpl, level)?.attrs, '|', '_');
}
