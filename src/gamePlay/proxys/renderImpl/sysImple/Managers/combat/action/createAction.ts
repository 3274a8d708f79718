/*
 * Turns a battle record into the action that plays it. A cast whose skill row is found becomes a
 * skill act, of a class chosen by that row; otherwise a record with `tpl` is told as a story, and
 * what remains gets the plain base action.
 */
import { Logger } from '#src/vemo/tools/log/Logger';
import type { ActionRecord } from '../record/CombatRecord';
import { skillRow } from '../record/skillRow';
import type { CombatFieldBase } from '../shared/CombatFieldBase';
import type { SkillInfo } from '../tpl/SkillTpl';
import { AoeType } from '../type/AoeType';
import { ActionBase, type ActionPlace } from './ActionBase';
import { SkDisAct } from './SkDisAct';
import { SkMeleeAct } from './SkMeleeAct';
import { SkMultiMeleeAct } from './SkMultiMeleeAct';
import { StoryAct } from './StoryAct';

/** Makes the action that plays an entry of a battle record. */
export function createAction(
  field: CombatFieldBase,
  record: ActionRecord,
  place?: ActionPlace,
): ActionBase {
  const { castskills, tpl, tmpid } = record;
  if (castskills) {
    const row = skillRow(field.getCardObj(tmpid), castskills);
    if (row) return new (classOf(row))(field, record, row, place);
    // No throw here: the record falls through to the line below and still yields an action.
    Logger.getMe().error(`技能不存在：${castskills.skillid}_${castskills.skilllv}`, 'createAction');
  }
  return tpl ? new StoryAct(field, record, tpl, place) : new ActionBase(field, record, place);
}

function classOf({ isRange, aoeType }: SkillInfo) {
  // Range is asked first, so a ranged skill for a whole row is also a `SkDisAct`; `aoeType` only
  // parts the melee kinds.
  if (isRange) return SkDisAct;
  return aoeType === AoeType.SINGLE ? SkMeleeAct : SkMultiMeleeAct;
}
