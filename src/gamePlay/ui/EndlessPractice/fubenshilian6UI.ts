/*
 * Lays out a reward window with three tabs over two lists of different rows. The lists cover the
 * same area, so they would overlap if shown together.
 */
import { each, list, tab, view } from '#engine';
import { claimRow } from '../kit/claimParts';
import { inMiddle, tabButton, windowFrame } from '../kit/frames';
import { bandRow } from '../kit/rankParts';

/**
 * Shared by the frame and its centring.
 */
const size = { width: 706, height: 900 } as const;
/**
 * Matched to `item0` to `item2` by index; a new tab needs an entry here and narrower tabs.
 */
const titles = ['首通奖励', '排名奖励', '每日奖励'];

/** The rewards of the endless trial. */
export class fubenshilian6UI extends view(
  'fubenshilian6',
  {
    ...windowFrame('试炼奖励', size.width, size.height),
    tabRank: tab(
      { x: 34, y: 74 },
      each(['item0', 'item1', 'item2'], (index) =>
        tabButton({ label: titles[index], x: index * 212, width: 212 }),
      ),
    ),
    listSuper: list({ x: 38, y: 136, width: 630, height: 722, spaceY: 8, cell: claimRow() }),
    listRwd: list({ x: 30, y: 136, width: 646, height: 722, spaceY: 8, cell: bandRow() }),
  },
  inMiddle(size.width, size.height),
) {}
