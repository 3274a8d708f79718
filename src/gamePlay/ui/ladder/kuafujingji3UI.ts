/*
 * Lays out a reward window of the ladder: two tabs and a note on the time of payment, one list of
 * reward bands under them, and the player's own rewards at the foot.
 */
import { label, list, tab, view } from '#engine';
import { inMiddle, tabButton, windowFrame } from '../kit/frames';
import { bandRow, ownRewards } from '../kit/rankParts';
import { fontSize, textColor } from '../kit/theme';

/**
 * The children do not follow this size. The list leaves 706 - 30 - 646 = 30 at the right, and ends
 * at 122 + 694 = 816, 14 above the own rewards.
 */
const size = { width: 706, height: 1000 } as const;

/** What the places are rewarded with. */
export class kuafujingji3UI extends view(
  'kuafujingji3',
  {
    ...windowFrame('排名奖励', size.width, size.height),
    tabType: tab(
      { x: 36, y: 68 },
      {
        item0: tabButton({ label: '赛季奖励', width: 170 }),
        item1: tabButton({ label: '特殊奖励', x: 174, width: 170 }),
      },
    ),
    labTip: label({
      x: 386,
      y: 86,
      width: 290,
      align: 'right',
      text: '每周一零点按名次发放',
      fontSize: fontSize.small,
      color: textColor.onPaperSoft,
    }),
    listRwd: list({ x: 30, y: 122, width: 646, height: 694, spaceY: 6, cell: bandRow() }),
    ...ownRewards(23, 830),
  },
  inMiddle(size.width, size.height),
) {}
