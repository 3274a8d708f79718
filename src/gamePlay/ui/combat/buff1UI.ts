/*
 * Shows a scrolling list of statuses in a plain dialog, each with icon, name, remaining rounds and
 * a description.
 */
import { box, custom, image, label, list, rich, view } from '#engine';
import { inMiddle } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/**
 * The rounds are aligned right and end at 310 + 170 = 480, nearly level with the description's
 * edge at 482. The list is 420 high, so three cells and part of a fourth fit.
 */
const statusCell = custom(
  'BuffInfoCell',
  { width: 500, height: 112 },
  {
    imgGround: image({ ...skins.row, width: 500, height: 106 }),
    imgIcon: custom('EditorImg', { x: 16, y: 20, width: 64, height: 64 }),
    labName: label({ x: 96, y: 14, fontSize: fontSize.normal, color: textColor.onPaperTitle }),
    labRestRound: label({
      x: 310,
      y: 16,
      width: 170,
      align: 'right',
      fontSize: fontSize.small,
      color: textColor.onPaperSoft,
    }),
    labDesc: rich({ x: 96, y: 46, width: 386 }),
  },
);

/** The statuses of one unit with what they do. */
export class buff1UI extends view(
  'buff1',
  {
    boxWindow: box(
      { width: 600, height: 520 },
      {
        imgFrame: image({ ...skins.dialog, width: 600, height: 520 }),
        listBuffs: list({ x: 50, y: 50, width: 500, height: 420, cell: statusCell }),
      },
    ),
  },
  inMiddle(600, 520),
) {}
