/*
 * Lays out a window that lists the rewards by place, with the player's own rewards below.
 */
import { list, view } from '#engine';
import { inMiddle, windowFrame } from '../kit/frames';
import { bandRow, ownRewards } from '../kit/rankParts';

/**
 * The list ends at 84 + 692 = 776, 14 above the player's own part at 790.
 */
const size = { width: 706, height: 960 } as const;

/** What the places of an event's ranking are rewarded with. */
export class dianshichengjin2UI extends view(
  'dianshichengjin2',
  {
    ...windowFrame('排名奖励', size.width, size.height),
    listRank: list({ x: 30, y: 84, width: 646, height: 692, spaceY: 6, cell: bandRow() }),
    ...ownRewards(23, 790),
  },
  inMiddle(size.width, size.height),
) {}
