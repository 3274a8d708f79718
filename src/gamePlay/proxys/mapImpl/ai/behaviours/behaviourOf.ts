/*
 * Finds the handlers for an order by its type number: the queue goes through it for plan and
 * accept, the AI for arrived, walk and act.
 */
import { BehaveType } from '../../../logicImpl/behave/BehaveType';
import type { Behaviour } from '../Behaviour';
import { attacking } from './attacking';
import { casting } from './casting';
import { hunting } from './hunting';
import { moving, movingByClick, patrolling, waiting } from './moving';
import { pickingDrop, pickingStuff } from './picking';
import { visiting } from './visiting';

/**
 * Creatures share these objects, so the state of an order belongs on its BehaveCmd.
 */
const behaviours: { readonly [type: number]: Behaviour } = {
  [BehaveType.MOVE]: moving,
  [BehaveType.VISIT_NPC]: visiting,
  [BehaveType.ATTACK]: attacking,
  [BehaveType.USE_SKILL]: casting,
  [BehaveType.AUTO_HUNT]: hunting,
  [BehaveType.PICK_STUFF]: pickingStuff,
  [BehaveType.PICK_GROUND_ITEM]: pickingDrop,
  [BehaveType.MOVE_BY_CLICK_MAP]: movingByClick,
  [BehaveType.MOVE_BY_AUTO_HUTING]: patrolling,
};

/** What the creature does for a `BehaveType`. */
export function behaviourOf(type: number): Behaviour {
  // A type without an entry gets waiting, so callers need no check.
  return behaviours[type] ?? waiting;
}
