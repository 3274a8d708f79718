/*
 * Runs a hunt around a spot. plan fixes the template and cell, arrived decides when hunting may
 * begin, and act puts a fight, a pickup or a patrol step ahead of the hunt, which returns from the
 * queue once that is over.
 */
import type { Point } from '#engine';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { BehaveCmd } from '../../../logicImpl/behave/BehaveCmd';
import { BehaveDestIdType } from '../../../logicImpl/behave/BehaveDestIdType';
import { BehaveDistance } from '../../../logicImpl/behave/BehaveDistance';
import type { CretTpl } from '../../../logicImpl/materias/CretTpl';
import { isNear, sameCell } from '../../directions';
import { type Behaviour, destOf } from '../Behaviour';

/** Looks for monsters, fights them, and goes on. It never ends by itself. */
export const hunting: Behaviour = {
  plan(cmd, { dwBaseId, dwGridX, dwGridY, atkAlongPath, atkAlonePath }, ai) {
    const onTheWay = atkAlongPath || atkAlonePath;
    cmd.startBehaveDis = onTheWay ? BehaveDistance.AUTO_HUNT_A : BehaveDistance.AUTO_HUNT;
    // An unknown template yields no order at all.
    if (dwBaseId && !monsterRow(dwBaseId)) return false;
    cmd.destId = dwBaseId ?? 0;
    if (dwBaseId) cmd.destIdType = BehaveDestIdType.TEMPLATE;
    const own = dwBaseId ? null : ai.cret.location;
    const isSet = !!dwGridX && !!dwGridY;
    // Zero counts as not given, and both halves are needed: 12 and 0 fall back to the creature's
    // own cell, or to 0 and 0 for a template, which sends huntSpot to the monster's row.
    cmd.destGridX = isSet ? dwGridX : (own?.wCurX ?? 0);
    cmd.destGridY = isSet ? dwGridY : (own?.wCurY ?? 0);
    return true;
  },
  arrived(cmd, here, ai) {
    const spot = huntSpot(cmd);
    // Without a spot, a hunt for any monster starts on the spot, while one for a template goes to
    // walk and ends there.
    if (!spot) return cmd.destId === 0;
    if (sameCell(here, spot)) return true;
    // Being within startBehaveDis is enough only if a target is found; otherwise the creature
    // walks on to the spot itself.
    return isNear(here, spot, cmd.startBehaveDis) && ai.getAutoHuntTarget(cmd) !== null;
  },
  walk(cmd, _here, ai) {
    const spot = huntSpot(cmd);
    if (spot) ai.move2TaskPos(cmd.destMap, spot);
    else ai.endBehave();
  },
  act(_cmd, ai) {
    ai.exeAIAttackLogic();
  },
};

function monsterRow(id: number): CretTpl | null {
  return TplTable.getTbl(TplType.MONSTER).getTplInfo(id);
}

/** The cell around which is hunted: a given one, or where the monsters live. */
export function huntSpot(cmd: BehaveCmd): Point | null {
  if (cmd.destGridX && cmd.destGridY) return destOf(cmd);
  const { gridX, gridY } = (cmd.destId ? monsterRow(cmd.destId) : null) ?? {};
  return gridX === undefined || gridY === undefined ? null : { x: gridX, y: gridY };
}
