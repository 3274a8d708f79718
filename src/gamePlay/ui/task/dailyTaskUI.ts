/*
 * Lays out a window whose three tabs share one page. The box of points and the list of tasks both
 * begin at 40, 136, so they overlap if both are shown there; below the 184 of the points the list
 * would end at 136 + 184 + 590 = 910, just above the arrow at 913.
 */
import { box, each, image, label, list, tab, view } from '#engine';
import { claimRow, rewardBubble, stepBar } from '../kit/claimParts';
import { inMiddle, redDot, tabButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

const path = (name: string) => `ui/baseUI/${name}`;

/**
 * Used for the frame, the centring and the tip's width, which must agree.
 */
const size = { width: 710, height: 1010 } as const;

const tabs = ['每 日', '每 周', '成 就'];
const tabStep = 196;
/**
 * Left edge of the row of tabs, shared with the dots, which are placed on the window and not in
 * the row.
 */
const tabLeft = 62;

/**
 * Sets a dot 22 before the start of the next tab: index 0 gives 62 + 196 - 22 = 236, while its tab
 * ends at 250.
 */
const tabDot = (index: number) => redDot({ x: tabLeft + (index + 1) * tabStep - 22, y: 80 });

/** Goals of the day and the week with the boxes of their points, and achievements. */
export class dailyTaskUI extends view(
  'dailyTask',
  {
    ...windowFrame('任 务', size.width, size.height),
    tabTask: tab(
      { x: tabLeft, y: 70 },
      each(['item0', 'item1', 'item2'], (index) =>
        tabButton({ ...skins.tabWide, width: 188, x: index * tabStep, label: tabs[index] }),
      ),
    ),
    imgPage: image({ ...skins.paper, x: 28, y: 124, width: 654, height: 846 }),
    imgTipTab1: tabDot(0),
    imgTipWeek: tabDot(1),
    imgTipTab2: tabDot(2),
    boxPro: box(
      { x: 40, y: 136, width: 630, height: 184 },
      {
        imgRes: image({ x: 10, y: 10, width: 120, height: 120 }),
        labProRwd: label({
          x: 10,
          y: 132,
          width: 120,
          align: 'center',
          fontSize: fontSize.large,
          color: textColor.onPaperTitle,
        }),
        ...stepBar(140, 6, 440),
      },
    ),
    boxTasks: box(
      { x: 40, y: 136 },
      { listTask: list({ width: 630, height: 590, spaceY: 6, cell: claimRow() }) },
    ),
    labTip: label({
      y: 932,
      width: size.width,
      align: 'center',
      fontSize: fontSize.small,
      color: textColor.onPaperSoft,
    }),
    imgArrow: image({ skin: path('more_mark.png'), centerX: 0, y: 913 }),
    ...rewardBubble(314),
  },
  inMiddle(size.width, size.height),
) {}
