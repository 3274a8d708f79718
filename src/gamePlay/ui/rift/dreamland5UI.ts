/*
 * Lays out a ranking window by merging a titled frame with the parts of a rank list.
 */
import { view } from '#engine';
import { inMiddle, windowFrame } from '../kit/frames';
import { rankList } from '../kit/rankParts';

/**
 * The frame and the centring both read this.
 */
const size = { width: 706, height: 1040 } as const;

/** Who has come how deep. */
export class dreamland5UI extends view(
  'dreamland5',
  { ...windowFrame('幻境排行', size.width, size.height), ...rankList(30, 84, 920, '到达层数') },
  inMiddle(size.width, size.height),
) {}
