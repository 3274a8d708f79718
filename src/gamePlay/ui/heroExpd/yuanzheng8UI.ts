/*
 * Lays out a window with a selectable list of buffs and a button that confirms the choice.
 */
import { box, list, view } from '#engine';
import { inMiddle, pushButton, windowFrame } from '../kit/frames';
import { buffCell } from './expeditionParts';

/**
 * The list has room for three buffs: 3 x 128 and two gaps of 14 make 412 of its 424.
 */
const size = { width: 690, height: 640 } as const;

/** The buffs on offer, of which the player takes one. */
export class yuanzheng8UI extends view(
  'yuanzheng8',
  {
    boxWindow: box(size, {
      ...windowFrame('选择锦囊', size.width, size.height),
      listBuffs: list({
        x: 35,
        y: 84,
        width: 620,
        height: 424,
        spaceY: 14,
        selectEnable: true,
        cell: buffCell(),
      }),
      btnSure: pushButton('选 择', 'orange', { x: size.width / 2, y: 564 }),
    }),
  },
  inMiddle(size.width, size.height),
) {}
