/*
 * Puts the shared ranking list into a window frame, both spread into one object of parts.
 */
import { view } from '#engine';
import { inMiddle, windowFrame } from '../kit/frames';
import { rankList } from '../kit/rankParts';

/**
 * The list ends at 84 + 920 = 1004, 36 above the lower edge.
 */
const size = { width: 706, height: 1040 } as const;

/** Who has done most during an event. */
export class dianshichengjin1UI extends view(
  'dianshichengjin1',
  { ...windowFrame('排行榜', size.width, size.height), ...rankList(30, 84, 920, '') },
  inMiddle(size.width, size.height),
) {}
