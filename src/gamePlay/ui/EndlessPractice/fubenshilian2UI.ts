/*
 * Lays out a ranking window from two shared kit parts, a titled frame and a rank list.
 */
import { view } from '#engine';
import { inMiddle, windowFrame } from '../kit/frames';
import { rankList } from '../kit/rankParts';

/**
 * Feeds both the frame and `inMiddle`, keeping them in step.
 */
const size = { width: 706, height: 1020 } as const;

/** The ranking of the endless trial. */
export class fubenshilian2UI extends view(
  'fubenshilian2',
  {
    ...windowFrame('无尽试炼排行', size.width, size.height),
    ...rankList(30, 80, 900, '最高关数'),
  },
  inMiddle(size.width, size.height),
) {}
