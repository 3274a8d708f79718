/*
 * Carries out a single skill order, with the target type of the skill's row deciding what must be
 * in range. A cast is refused at accept when its row or required target is missing; otherwise
 * arrived measures the range and walkIntoRange closes the gap. Attack orders use walkIntoRange as
 * well, so it relies only on the order's skill and destination.
 */
import type { Point } from '#engine';
import type { BehaveCmd } from '../../../logicImpl/behave/BehaveCmd';
import { SkillTargetType } from '../../../logicImpl/types/SkillTargetType';
import { isNear } from '../../directions';
import { isTargeted, LogicUtil } from '../../LogicUtil';
import type { AI } from '../AI';
import { type Behaviour, destOf } from '../Behaviour';

const { SINGLE_SELF, MULTI_SELF, MULTI_EARTH, MIX_EARTH_DOT } = SkillTargetType;
const onGround: number[] = [MULTI_EARTH, MIX_EARTH_DOT];

/** Uses one skill. */
export const casting: Behaviour = {
  plan(cmd, { dwTargetTmpId = 0, dwGridX = 0, dwGridY = 0, skill }) {
    cmd.destId = dwTargetTmpId;
    cmd.skill = skill ?? null;
    cmd.destGridX = dwGridX;
    cmd.destGridY = dwGridY;
    return true;
  },
  accept(cmd, ai) {
    const row = cmd.skill?.baseInfo;
    if (!row) return false;
    // The lock comes last because it changes the creature's target; a skill that needs none leaves
    // the target alone.
    return !(row.needTarget || isTargeted(row)) || ai.lockTarget(cmd.destId);
  },
  arrived(cmd, here, ai) {
    const row = cmd.skill?.baseInfo;
    if (!row) return false;
    const { targetType = 0, needTarget } = row;
    const reaches = (cell: Point | null) => LogicUtil.targetInSkillRange(cell, here, row);
    if (isTargeted(row)) return reaches(ai.cellOf(cmd.destId));
    if (onGround.includes(targetType)) {
      // A shift skill on the ground is cast from any distance.
      if (row.isShift) return true;
      // With needTarget the range is measured to the creature's drawn cell, otherwise to the cell
      // stored in the order.
      return reaches(needTarget ? ai.cellOf(cmd.destId) : destOf(cmd));
    }
    if (targetType === MULTI_SELF && row.isPositive) return true;
    const onSelf = targetType === SINGLE_SELF || targetType === MULTI_SELF;
    return onSelf && (!needTarget || reaches(ai.cellOf(cmd.destId)));
  },
  walk: walkIntoRange,
  act(cmd, ai) {
    // A result such as CD keeps the cast as the present order, so the next tick tries again.
    ai.useSkill(cmd.skill);
  },
};

/** Goes where the skill of a behaviour reaches its target; ends it when that is not to be had. */
export function walkIntoRange(cmd: BehaveCmd, here: Point | null, ai: AI): void {
  const row = cmd.skill?.baseInfo;
  if (!row) {
    ai.endBehave();
    return;
  }
  const { targetType = 0, needTarget, isPositive, isShift, castDistanceMax = 0 } = row;
  const ground = onGround.includes(targetType);
  const around = targetType === MULTI_SELF && !isPositive && !!needTarget;
  if (isTargeted(row) || around || (ground && needTarget && !isShift)) {
    // The target must both exist in the data and be drawn; if either fails, the order ends.
    const cell = ai.cretOf(cmd.destId) && ai.cellOf(cmd.destId);
    if (cell) ai.move4CastSkill(cmd, cell, here, row);
    else ai.endBehave();
  } else if (ground && !isShift && !isNear(here, destOf(cmd), castDistanceMax)) {
    // A bare ground cell is not walked to: beyond castDistanceMax the cast is given up.
    ai.endBehave();
  }
}
