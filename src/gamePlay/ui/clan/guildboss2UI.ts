import { list, view } from '#engine';
import { inMiddle, windowFrame } from '../kit/frames';
import { bandRow } from '../kit/rankParts';

const size = { width: 706, height: 820 } as const;

/** What the damage to a boss is rewarded with. */
export class guildboss2UI extends view(
  'guildboss2',
  {
    ...windowFrame('排行奖励', size.width, size.height),
    listRwd: list({ x: 30, y: 84, width: 646, height: 696, spaceY: 8, cell: bandRow() }),
  },
  inMiddle(size.width, size.height),
) {}
