/*
 * Fills a centred window with one column of claim rows; the list leaves equal margins, 35 + 630 +
 * 35 = 700.
 */
import { list, view } from '#engine';
import { claimRow } from '../kit/claimParts';
import { inMiddle, windowFrame } from '../kit/frames';

const size = { width: 700, height: 860 } as const;

/** The rewards for having reached floors of the tower. */
export class shilianzhita4UI extends view(
  'shilianzhita4',
  {
    ...windowFrame('登塔目标', size.width, size.height),
    listRwd: list({ x: 35, y: 84, width: 630, height: 730, spaceY: 8, cell: claimRow() }),
  },
  inMiddle(size.width, size.height),
) {}
