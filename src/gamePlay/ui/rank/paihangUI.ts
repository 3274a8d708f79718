/*
 * Lays out one window for several rankings: five tabs or six tabs above a shared list.
 */
import { each, tab, view } from '#engine';
import { inMiddle, smallButton, tabButton, windowFrame } from '../kit/frames';
import { rankList } from '../kit/rankParts';

const size = { width: 706, height: 1080 } as const;

/**
 * Splits 640 evenly, so five names give tabs 128 wide at 0, 128 and so on to 512. Both rows use
 * this same spot, so only one can be shown at a time.
 */
const bar = (names: readonly string[]) =>
  tab(
    { x: 34, y: 72 },
    each(['item0', 'item1', 'item2', 'item3', 'item4', 'item5'].slice(0, names.length), (index) =>
      tabButton({
        label: names[index],
        x: (index * 640) / names.length,
        width: 640 / names.length,
      }),
    ),
  );

/** A rank list. */
export class paihangUI extends view(
  'paihang',
  {
    ...windowFrame('排行榜', size.width, size.height),
    tabRank1: bar(['战 力', '冒 险', '等 级', '爬 塔', '竞 技']),
    tabRank2: bar(['水', '火', '风', '雷', '阴', '阳']),
    ...rankList(30, 130, 910, ''),
    btnReward: smallButton('成 就', 'yellow', { x: 616, y: 156, width: 100, height: 40 }),
  },
  inMiddle(size.width, size.height),
) {}
