/*
 * Lays out a framed window with a single list of kill rewards, using the shared claim row as its
 * cell with a gap of 8.
 */
import { list, view } from '#engine';
import { claimRow } from '../kit/claimParts';
import { inMiddle, windowFrame } from '../kit/frames';

const size = { width: 706, height: 860 } as const;

/** Rewards for guards and bosses killed. */
export class dreamland2UI extends view(
  'dreamland2',
  {
    ...windowFrame('击杀奖励', size.width, size.height),
    listRwds: list({ x: 38, y: 84, width: 640, height: 700, spaceY: 8, cell: claimRow() }),
  },
  inMiddle(size.width, size.height),
) {}
