/*
 * Sets a ranking in a centred window; the parts from `rankList` are spread in, so they become
 * direct members of the view, beside the note for an empty ranking.
 */
import { view } from '#engine';
import { emptyNote, inMiddle, smallButton, windowFrame } from '../kit/frames';
import { rankList } from '../kit/rankParts';

const size = { width: 706, height: 1020 } as const;

/** The ranking of the tower. */
export class shilianzhita3UI extends view(
  'shilianzhita3',
  {
    ...windowFrame('秘境之塔排行', size.width, size.height),
    ...rankList(30, 80, 900, '最高层数'),
    labNoOne: emptyNote({ y: 520 }),
    btnReward: smallButton('成 就', 'yellow', { x: 616, y: 106, width: 100, height: 40 }),
  },
  inMiddle(size.width, size.height),
) {}
