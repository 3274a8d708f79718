/*
 * Each act leads to attackTarget, which puts one cast ahead of the attack, so the attack waits in
 * the queue and resumes after it.
 */
import { LogicUtil } from '../../LogicUtil';
import type { Behaviour } from '../Behaviour';
import { walkIntoRange } from './casting';
import { isNamed } from './visiting';

/** Fights a creature with one skill after the other until it can no longer be attacked. */
export const attacking: Behaviour = {
  plan(cmd, { dwTargetTmpId = 0, dwDestIdType = 0, dwGridX = 0, dwGridY = 0 }) {
    cmd.destId = dwTargetTmpId;
    cmd.destIdType = dwDestIdType;
    cmd.destGridX = dwGridX;
    cmd.destGridY = dwGridY;
    return true;
  },
  accept: (cmd, ai) => !isNamed(cmd) || ai.lockTarget(cmd.destId),
  arrived(cmd, here, ai) {
    const cell = ai.cellOf(cmd.destId);
    if (!cell) return false;
    // Kept on the order because walkIntoRange reads its range too.
    cmd.skill ??= ai.cret.getSkill4Attack();
    const row = cmd.skill?.baseInfo;
    // Without a row there is no range to test, and walking would end the attack, so act runs
    // instead.
    return !row || LogicUtil.targetInSkillRange(cell, here, row);
  },
  walk: walkIntoRange,
  act(cmd, ai) {
    ai.attackTarget(ai.cretOf(cmd.destId));
  },
};
