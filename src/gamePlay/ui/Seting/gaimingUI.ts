/*
 * Lays out the dialog for a new name: an input field, a line about the cost and two buttons. The
 * line is either labFirst, for a free change, or boxCost, with price and holdings; both are
 * centred at y 210 and would overlap if shown together.
 */
import { hbox, image, label, view } from '#engine';
import { cancelButton, inMiddle, pushButton, textField, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/**
 * The buttons stand at 168 and 392, each 112 from the middle at 280, so a new width means moving
 * them too.
 */
const size = { width: 560, height: 400 } as const;

/**
 * labFirst replaces the colour after the spread. The labels in boxCost need no x, as the hbox sets
 * them side by side with gaps of 10.
 */
const soft = { fontSize: fontSize.normal, color: textColor.onPaperSoft } as const;

/** Gives the role another name. */
export class gaimingUI extends view(
  'gaiming',
  {
    ...windowFrame('改 名', size.width, size.height),
    imgSheet: image({ ...skins.paper, x: 32, y: 76, width: 496, height: 200 }),
    inputName: textField({
      x: 80,
      y: 110,
      width: 400,
      height: 62,
      prompt: '输入您中意的名字',
      fontSize: fontSize.large,
    }),
    labFirst: label({ ...soft, centerX: 0, y: 210, text: '首次改名免费', color: textColor.good }),
    boxCost: hbox(
      { centerX: 0, y: 210, height: 30, space: 10 },
      {
        labCostName: label({ ...soft, text: '消耗：' }),
        labCost: label(soft),
        labOwnName: label({ ...soft, text: '  拥有' }),
        labOwn: label(soft),
      },
    ),
    btnCancel: cancelButton({ x: 168, y: 326 }),
    btnDone: pushButton('确 定', 'orange', { x: 392, y: 326 }),
  },
  inMiddle(size.width, size.height),
) {}
