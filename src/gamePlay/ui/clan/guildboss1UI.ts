/*
 * Lays out a tall framed window titled as a damage ranking, whose body is one ready-made rank list
 * built by rankList.
 */
import { view } from '#engine';
import { inMiddle, windowFrame } from '../kit/frames';
import { rankList } from '../kit/rankParts';

const size = { width: 706, height: 1030 } as const;

/** Who has hurt a boss most. */
export class guildboss1UI extends view(
  'guildboss1',
  {
    ...windowFrame('伤害排行', size.width, size.height),
    ...rankList(30, 84, 906, '伤害'),
  },
  inMiddle(size.width, size.height),
) {}
