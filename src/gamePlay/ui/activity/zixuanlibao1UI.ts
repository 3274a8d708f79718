/*
 * Lays out a tip in which the player fills a pack: chosen options on top, the description of one
 * in the middle, the pool below, and cancel and confirm at the end. Both lists allow selection and
 * use the same slot cell, so an option looks alike in either. The four boxes have a height but no
 * y, and what is inside them is placed relative to its own box, so a box can move without its
 * contents being touched. The pool is sized for 106 px slots: 4 * 106 + 3 * 16 = 472 across and 2
 * * 106 + 10 = 222 down.
 */
import { box, image, label, list, rich, view } from '#engine';
import { cancelButton, pushButton, titleBar } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { tipClose, tipGround, tipMargin, tipView, tipWidth } from '../kit/tipParts';
import { optionSlot } from './optionParts';

/**
 * The two buttons stand 116 px to either side of this line, so they stay symmetric if `tipWidth`
 * changes.
 */
const middle = tipWidth / 2;

/** Picks what a pack is to have in it: above what was picked, below what there is to choose from. */
export class zixuanlibao1UI extends view(
  'zixuanlibao1',
  {
    backGround: tipGround(),
    boxPicked: box(
      { width: tipWidth, height: 196 },
      {
        imgTitleBar: titleBar('自选奖励'),
        listItem1: list({
          centerX: 0,
          y: 76,
          height: 106,
          spaceX: 16,
          horizontal: true,
          selectEnable: true,
          cell: optionSlot(),
        }),
      },
    ),
    boxDesc: box(
      { width: tipWidth, height: 130 },
      {
        imgDesc: image({ ...skins.row, x: 30, width: tipWidth - 60, height: 124 }),
        labName: label({
          x: tipMargin,
          y: 14,
          fontSize: fontSize.large,
          color: textColor.onPaperTitle,
        }),
        htmlDesc: rich({
          x: tipMargin,
          y: 52,
          width: tipWidth - 2 * tipMargin,
          style: { color: textColor.onPaper, fontSize: fontSize.normal },
        }),
      },
    ),
    boxPool: box(
      { width: tipWidth, height: 240 },
      {
        listItem2: list({
          x: 44,
          y: 10,
          width: 472,
          height: 222,
          columns: 4,
          spaceX: 16,
          spaceY: 10,
          selectEnable: true,
          cell: optionSlot(),
        }),
      },
    ),
    boxDone: box(
      { width: tipWidth, height: 80 },
      {
        btnCancel: cancelButton({ x: middle - 116, y: 44 }),
        btnGet: pushButton('确 定', 'orange', { x: middle + 116, y: 44 }),
      },
    ),
    ...tipClose(),
  },
  tipView,
) {}
