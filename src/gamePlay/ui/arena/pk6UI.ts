import { label, list, view } from '#engine';
import { bandRow, ownRewards } from '../kit/rankParts';
import { fontSize, textColor } from '../kit/theme';
import { page } from './arenaParts';

/** What the places are rewarded with. */
export class pk6UI extends view(
  'pk6',
  {
    labTip: label({
      centerX: 0,
      y: 18,
      text: '每日零点按排名发放，奖励寄往邮箱',
      fontSize: fontSize.normal,
      color: textColor.onPaperSoft,
    }),
    labRestTime: label({
      centerX: 0,
      y: 18,
      fontSize: fontSize.normal,
      color: textColor.onPaperTitle,
    }),
    listRwd: list({ x: 27, y: 54, width: 646, height: 566, spaceY: 6, cell: bandRow() }),
    ...ownRewards(20, 630),
  },
  page,
) {}
