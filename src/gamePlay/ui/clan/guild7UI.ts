/*
 * Lists the applicants, each with the shared portrait, a name, a power text and buttons to refuse
 * or accept. The text for an empty list starts hidden, so it does not flash up before the
 * applicants are known; it has to be switched on when there are none.
 */
import { custom, image, label, list, view } from '#engine';
import { inMiddle, smallButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { portrait, rowWidth, small, soft } from './clanParts';

/**
 * Five rows of 118 with four gaps of 8 take 622, so the 644 of the list show them whole.
 */
const size = { width: 706, height: 780 } as const;

/** Who would like to join the clan. */
export class guild7UI extends view(
  'guild7',
  {
    ...windowFrame('入族申请', size.width, size.height),
    imgSheet: image({ ...skins.paper, x: 32, y: 78, width: 642, height: 668 }),
    listApply: list({
      x: 42,
      y: 90,
      width: rowWidth,
      height: 644,
      spaceY: 8,
      cell: custom(
        'ClanApplyBox',
        { width: rowWidth, height: 118 },
        {
          imgRow: image({ ...skins.row, width: rowWidth, height: 118 }),
          ...portrait(),
          labName: label({
            x: 116,
            y: 24,
            width: 236,
            fontSize: fontSize.large,
            color: textColor.onPaper,
          }),
          labCP: label({ ...small, x: 116, y: 68 }),
          btnNo: smallButton('拒 绝', 'yellow', { x: 424, y: 58, width: 106 }),
          btnYes: smallButton('同 意', 'green', { x: 544, y: 58, width: 106 }),
        },
      ),
    }),
    labNoApplicants: label({
      ...soft,
      centerX: 0,
      y: 380,
      text: '暂时没有人申请',
      visible: false,
    }),
  },
  inMiddle(size.width, size.height),
) {}
