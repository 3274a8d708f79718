/*
 * Takes things from the map in two ways, with the target kept in the command. One walks until it
 * is within PICK_STUFF cells on both axes, following a named thing by its id and otherwise heading
 * for the command's cell. The other skips the walk, as it counts as arrived at once.
 */
import { BehaveDistance } from '../../../logicImpl/behave/BehaveDistance';
import { isNear } from '../../directions';
import { type Behaviour, destOf } from '../Behaviour';
import { attacking } from './attacking';
import { isNamed } from './visiting';

/** Goes to a thing of the map and takes it. */
export const pickingStuff: Behaviour = {
  plan: attacking.plan,
  accept: attacking.accept,
  arrived(cmd, here, ai) {
    const cell = isNamed(cmd) ? ai.cellOf(cmd.destId) : destOf(cmd);
    return isNear(here, cell, BehaveDistance.PICK_STUFF);
  },
  walk(cmd, here, ai) {
    if (!isNamed(cmd)) {
      ai.move2TaskPos(cmd.destMap, destOf(cmd));
      return;
    }
    const cell = ai.placeOf(cmd.destId);
    // A named thing without a place ends the behaviour, as there is nothing to walk to.
    if (!cell) ai.endBehave();
    else if (!isNear(here, cell, BehaveDistance.PICK_STUFF)) {
      ai.move2TaskPos(cmd.destMap, cell, false);
    }
  },
  act(cmd, ai) {
    const stuff = isNamed(cmd) ? ai.cretOf(cmd.destId) : ai.getCretNearby(cmd.destId);
    // There may be another one soon.
    if (!stuff && !isNamed(cmd)) return;
    ai.pickStuff(stuff);
  },
};

/** Takes a dropped item, wherever it lies. */
export const pickingDrop: Behaviour = {
  plan(cmd, { dwTargetTmpId = 0 }) {
    cmd.destId = dwTargetTmpId;
    return true;
  },
  // Refused when no drop is listed under the id that plan has stored.
  accept: (cmd, ai) => cmd.destId in ai.data.dropItems,
  arrived: () => true,
  walk() {},
  act(cmd, ai) {
    ai.pickItem(ai.data.dropItems[cmd.destId] ?? null);
  },
};
