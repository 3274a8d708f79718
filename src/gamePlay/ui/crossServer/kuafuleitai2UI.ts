/*
 * Lays out the ranking window, with two tabs over two pages that fill the same rectangle. The
 * reward page starts hidden and has no children here, so the ranks are what shows first; a tab
 * change has to show one box and hide the other.
 */
import { box, custom, label, view } from '#engine';
import { inMiddle, tabButton, windowFrame } from '../kit/frames';
import { rankList } from '../kit/rankParts';
import { fontSize, textColor } from '../kit/theme';

const size = { width: 706, height: 1080 } as const;
/**
 * Ends at 122 + 940 = 1062, which is 18 above the window's lower edge. Its 706 by 940 is also the
 * root size of `kuafuleitai4UI`.
 */
const page = { y: 122, width: size.width, height: 940 } as const;

/** The rank list of the ring, and behind the other tab what the places are rewarded with. */
export class kuafuleitai2UI extends view(
  'kuafuleitai2',
  {
    ...windowFrame('擂台排行', size.width, size.height),
    tabCsArenaRank: custom(
      'TabNav',
      { x: 30, y: 70 },
      {
        btnRanks: tabButton({ label: '排行榜', width: 170 }),
        btnRewards: tabButton({ label: '赛季奖励', x: 174, width: 170 }),
      },
    ),
    boxRank: box(page, {
      ...rankList(30, 4, 890, '积分'),
      labHisName: label({
        x: 250,
        y: 908,
        text: '历史最高排名',
        fontSize: fontSize.small,
        color: textColor.onPaperSoft,
      }),
      labHis: label({ x: 372, y: 908, fontSize: fontSize.small, color: textColor.onPaperTitle }),
    }),
    boxRwds: box({ ...page, visible: false }),
  },
  inMiddle(size.width, size.height),
) {}
