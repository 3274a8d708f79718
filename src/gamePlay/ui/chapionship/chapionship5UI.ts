import { label, list, view } from '#engine';
import { inMiddle, windowFrame } from '../kit/frames';
import { bandRow } from '../kit/rankParts';
import { textColor } from '../kit/theme';

/** What the places of a championship are rewarded with. */
export class chapionship5UI extends view(
  'chapionship5',
  {
    ...windowFrame('冠军奖励', 706, 900),
    listRwd: list({ x: 30, y: 70, width: 646, height: 740, spaceY: 6, cell: bandRow() }),
    labWhich: label({ centerX: 0, y: 816, color: textColor.onPaper }),
    labMail: label({
      centerX: 0,
      y: 846,
      text: '比赛结束后奖品将发送到邮箱',
      color: textColor.onPaperSoft,
    }),
  },
  inMiddle(706, 900),
) {}
