/*
 * Lays out a window with a plain list of buffs and a note for when there are none. Unlike the
 * window that offers buffs, this list doesn't turn on selection.
 */
import { box, list, view } from '#engine';
import { emptyNote, inMiddle, windowFrame } from '../kit/frames';
import { buffCell } from './expeditionParts';

const size = { width: 690, height: 860 } as const;

/** The buffs that the player has won. */
export class yuanzheng7UI extends view(
  'yuanzheng7',
  {
    boxWindow: box(size, {
      ...windowFrame('我的锦囊', size.width, size.height),
      listBuffs: list({ x: 35, y: 80, width: 620, height: 740, spaceY: 10, cell: buffCell() }),
      imgNull: emptyNote({ y: 300 }),
    }),
  },
  inMiddle(size.width, size.height),
) {}
