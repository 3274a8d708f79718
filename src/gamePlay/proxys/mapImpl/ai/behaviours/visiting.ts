/*
 * Brings the role within VISIT_NPC cells of an NPC and then visits it. The target is either one
 * creature, found by its temporary id, or a kind, whose cell comes from the NPC table. plan stores
 * that choice in the command, and the later steps ask isNamed again, so it has to run first.
 */
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { BehaveCmd } from '../../../logicImpl/behave/BehaveCmd';
import { BehaveDestIdType } from '../../../logicImpl/behave/BehaveDestIdType';
import { BehaveDistance } from '../../../logicImpl/behave/BehaveDistance';
import { isNear } from '../../directions';
import { type Behaviour, destOf } from '../Behaviour';

/** Goes to an NPC, and has a word with it. */
export const visiting: Behaviour = {
  plan(cmd, { dwDestIdType = 0, dwTargetTmpId = 0, dwBaseId = 0, dwMapId }) {
    cmd.destIdType = dwDestIdType;
    // isNamed reads destIdType from the command, so the line above must come first.
    cmd.destId = isNamed(cmd) ? dwTargetTmpId : dwBaseId;
    if (isNamed(cmd)) return true;
    const row = TplTable.getTbl(TplType.NPC).getTplInfo(dwBaseId);
    if (!row) return false;
    cmd.destGridX = row.gridX;
    cmd.destGridY = row.gridY;
    // A map id given with the order leaves destMap as it is; without one, or with 0, the row's map
    // is used.
    if (!dwMapId) cmd.destMap = row.mapId;
    return true;
  },
  accept: (cmd, ai) => !isNamed(cmd) || ai.lockTarget(cmd.destId),
  arrived(cmd, here, ai) {
    const cell = isNamed(cmd) ? ai.cellOf(cmd.destId) : destOf(cmd);
    return isNear(here, cell, BehaveDistance.VISIT_NPC);
  },
  walk(cmd, _here, ai) {
    const cell = isNamed(cmd) ? ai.placeOf(cmd.destId) : destOf(cmd);
    if (cell) ai.move2TaskPos(cmd.destMap, cell, false);
    else ai.endBehave();
  },
  act(cmd, ai) {
    ai.visitNPC(isNamed(cmd) ? ai.cretOf(cmd.destId) : ai.getCretNearby(cmd.destId));
  },
};

/** The creature itself is named, not its kind. */
export function isNamed({ destIdType }: BehaveCmd): boolean {
  return destIdType === BehaveDestIdType.TEMP;
}
