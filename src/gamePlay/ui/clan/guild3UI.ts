/*
 * Shows the members in a scrolling list, with the counts above it and three buttons for the clan
 * below. Each row starts with the shared portrait and has a button to manage that member. The menu
 * with the four actions is declared once beside the list and not inside the cell, so there is one
 * for the window, and it has a label of its own for the member's name. It gets no place here, so x
 * and y have to come from whatever opens it.
 */
import { custom, image, label, list, view } from '#engine';
import { inMiddle, pushButton, redDot, smallButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { portrait, rowWidth, small, soft } from './clanParts';

/**
 * The list lies 10 inside the sheet at the sides and 12 at top and bottom. A row takes 118 + 8 =
 * 126, so the 742 show five whole rows and 112 of the sixth. The buttons at the foot stand at 130,
 * 353 and 576, evenly 223 apart around the middle. The dot for applications is placed by hand near
 * the first one and has to be moved along with it.
 */
const size = { width: 706, height: 1010 } as const;

/** The members of the clan, and what officers do with them. */
export class guild3UI extends view(
  'guild3',
  {
    ...windowFrame('家族成员', size.width, size.height),
    labMemNum: label({ ...soft, x: 52, y: 82 }),
    labViceNum: label({ ...soft, x: 454, y: 82, width: 200, align: 'right' }),
    imgSheet: image({ ...skins.paper, x: 32, y: 118, width: 642, height: 766 }),
    listMass: list({
      x: 42,
      y: 130,
      width: rowWidth,
      height: 742,
      spaceY: 8,
      cell: custom(
        'ClanPalBox',
        { width: rowWidth, height: 118, input: 'on' },
        {
          imgRow: image({ ...skins.row, width: rowWidth, height: 118 }),
          ...portrait(),
          labName: label({
            x: 116,
            y: 20,
            width: 214,
            fontSize: fontSize.large,
            color: textColor.onPaper,
          }),
          imgJob: image({ x: 114, y: 62, width: 86, height: 34 }),
          job: label({ x: 114, y: 69, width: 78, align: 'center', fontSize: fontSize.small }),
          labActiveLev: label({ ...small, x: 206, y: 69 }),
          labState: label({ x: 344, y: 22, fontSize: fontSize.small }),
          labCurContr: label({ ...small, x: 344, y: 50 }),
          labContrTitle: label({ ...small, x: 344, y: 78, text: '累计贡献:' }),
          labContr: label({ ...small, x: 426, y: 78 }),
          btnOper: smallButton('管 理', 'yellow', { x: 556, y: 58, width: 100 }),
        },
      ),
    }),
    btnApp: pushButton('入族申请', 'green', { x: 130, y: 936 }),
    imgTipApply: redDot({ x: 216, y: 908 }),
    btnRecruit: pushButton('入族条件', 'blue', { x: 353, y: 936 }),
    btnLeave: pushButton('退 出', 'red', { x: 576, y: 936 }),
    imgOpt: image(
      { ...skins.dialog, width: 200, height: 326, input: 'on' },
      {
        labMember: label({
          x: 20,
          y: 28,
          width: 160,
          align: 'center',
          fontSize: fontSize.normal,
          color: textColor.onPaperTitle,
        }),
        btnjob1: smallButton('升为族长', 'yellow', { x: 100, y: 92, width: 150 }),
        btnjob2: smallButton('升副族长', 'yellow', { x: 100, y: 152, width: 150 }),
        btnjob3: smallButton('降为成员', 'yellow', { x: 100, y: 212, width: 150 }),
        btnfire: smallButton('移出家族', 'green', { x: 100, y: 272, width: 150 }),
      },
    ),
  },
  inMiddle(size.width, size.height),
) {}
