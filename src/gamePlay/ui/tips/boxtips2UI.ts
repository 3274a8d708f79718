/*
 * Lays out a window in which each item of a grid carries its own count with buttons for less and
 * more, above a line of text and one button to confirm.
 */
import { custom, image, label, list, view } from '#engine';
import { itemCell } from '../kit/cells';
import { inMiddle, numberPlate, pushButton, roundButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

const size = { width: 680, height: 800 } as const;

/**
 * Four of these fit across the list: 4 * 138 + 3 * 12 = 588 of 592. Three rows take 3 * 192 + 2 *
 * 4 = 584 of 588. A larger cell needs a larger list.
 */
const option = custom(
  'SelectNumGrid',
  { width: 138, height: 192 },
  {
    item: itemCell({ x: 9 }),
    imgCount: numberPlate('num', { x: 39, y: 146, width: 60, height: 36 }),
    red: roundButton('btn_less.png', { x: 21, y: 164, width: 40, height: 40 }),
    add: roundButton('btn_more.png', { x: 117, y: 164, width: 40, height: 40 }),
  },
);

/** Chooses what is taken out of boxes. */
export class boxtips2UI extends view(
  'boxtips2',
  {
    ...windowFrame('选择奖励', size.width, size.height),
    imgPage: image({ ...skins.row, x: 34, y: 68, width: 612, height: 610 }),
    listItems: list({
      x: 44,
      y: 80,
      width: 592,
      height: 588,
      columns: 4,
      spaceX: 12,
      spaceY: 4,
      cell: option,
    }),
    labLeft: label({ x: 60, y: 716, fontSize: fontSize.normal, color: textColor.onPaper }),
    btnDone: pushButton('确 定', 'orange', { x: 500, y: 728 }),
  },
  inMiddle(size.width, size.height),
) {}
