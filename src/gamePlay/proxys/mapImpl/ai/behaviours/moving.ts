import { BehaveDistance } from '../../../logicImpl/behave/BehaveDistance';
import { isNear, sameCell } from '../../directions';
import { type Behaviour, destOf } from '../Behaviour';

/** Walks to a cell. */
export const moving: Behaviour = {
  plan(cmd, { dwGridX = 0, dwGridY = 0 }) {
    cmd.destGridX = dwGridX;
    cmd.destGridY = dwGridY;
    return true;
  },
  arrived: (cmd, here) => sameCell(here, destOf(cmd)),
  walk(cmd, _here, ai) {
    ai.move2TaskPos(cmd.destMap, destOf(cmd));
  },
  act(_cmd, ai) {
    ai.endBehave();
  },
};

/** The same for a cell that was clicked. */
export const movingByClick: Behaviour = {
  ...moving,
  plan(cmd, { targetPos }) {
    cmd.destGridX = targetPos?.x ?? 0;
    cmd.destGridY = targetPos?.y ?? 0;
    return true;
  },
};

/** The walk of a hunter who has found nothing yet. */
export const patrolling: Behaviour = {
  ...movingByClick,
  arrived(cmd, here, ai) {
    if (sameCell(here, destOf(cmd))) return true;
    const near = isNear(here, destOf(cmd), BehaveDistance.AUTO_HUNT);
    return near && !!ai.autoHuntCmd && ai.getAutoHuntTarget(ai.autoHuntCmd) !== null;
  },
};

/** Nothing is dug or broken any more; whoever is told to waits for other orders. */
export const waiting: Behaviour = {
  arrived: () => false,
  walk() {},
  act() {},
};
