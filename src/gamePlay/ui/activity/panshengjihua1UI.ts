/*
 * Lays out the page of a plan that runs over days: points and a step bar on top, then a row of
 * days, four tabs, and the tasks. The window that holds this page sizes its content box with the
 * exported `planSize`, so both change together. A tab, its text and its red dot belong together by
 * index alone, across three separate lists. The dots are siblings of the tabs, not children, so
 * they don't follow when the tabs are moved.
 */
import { custom, each, image, label, list, tab, view } from '#engine';
import { rewardCell } from '../kit/cells';
import { rewardBubble, stepBar } from '../kit/claimParts';
import { pushButton, redDot, tabButton } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';

/** The room of the plan in its window. */
export const planSize = { width: 678, height: 930 } as const;

/**
 * Seven cells fill the list exactly: 7 * 92 + 6 * 4 = 668. `selectBox` has the size of `res`,
 * covers it when shown, and starts hidden.
 */
const dayCell = custom(
  'RiseTabBox',
  { width: 92, height: 72, input: 'on' },
  {
    res: custom('EditorImg', { width: 92, height: 72, unloadedIcon: false }),
    selectBox: custom('EditorImg', { width: 92, height: 72, unloadedIcon: false, visible: false }),
    day: label({ ...outlined, y: 22, width: 92, align: 'center', fontSize: fontSize.normal }),
    imgTip: redDot({ x: 82, y: 10 }),
  },
);

/**
 * The ground is 2 px shorter than the cell, which together with `spaceY` 6 leaves 8 px between
 * rows. `yb` lies on top of `btnGoto` and has its input off, so a tap on the icon still reaches
 * the button. `imgHasGet` takes up the same corner as the button, and nothing here hides either of
 * them.
 */
const taskCell = custom(
  'RiseTaskBox',
  { width: 666, height: 156 },
  {
    imgRow: image({ ...skins.row, width: 666, height: 154 }),
    labDesc: label({ x: 24, y: 12, color: textColor.onPaper }),
    listItem: list({ x: 20, y: 40, height: 106, spaceX: 8, horizontal: true, cell: rewardCell() }),
    labPro: label({ ...outlined, x: 440, y: 46, width: 210, align: 'center' }),
    btnGoto: pushButton('', 'red', { x: 545, y: 106, width: 150, height: 56, labelSize: 24 }),
    yb: image({ skin: 'icon/41123.png', x: 484, y: 86, width: 36, height: 36, input: 'off' }),
    imgHasGet: image({ skin: 'ui/baseUI/img_got.png', x: 500, y: 60 }),
  },
);

/**
 * Read by tab index, so the order must match `btnAdventure` to `btnOffers`. Tab 1 starts at 8 +
 * 166 = 174 and ends at 336; its dot is at 160 + 166 = 326, 10 px before that end.
 */
const groups = ['冒险', '修行', '历练', '特惠'];

/** The days of the climbing plan with their goals, and the boxes that points open. */
export class panshengjihua1UI extends view(
  'panshengjihua1',
  {
    labProRwdName: label({ x: 14, y: 12, text: '计划积分', color: textColor.onPaperSoft }),
    labProRwd: label({ x: 110, y: 12, color: textColor.onPaperTitle }),
    ...stepBar(14, 28, 616),
    listDay: list({
      x: 5,
      y: 214,
      width: 668,
      height: 76,
      spaceX: 4,
      horizontal: true,
      selectEnable: true,
      cell: dayCell,
    }),
    tabType: tab(
      { x: 8, y: 300 },
      each(['btnAdventure', 'btnGrowth', 'btnTrials', 'btnOffers'], (index) =>
        tabButton({ x: index * 166, width: 162, label: groups[index] }),
      ),
    ),
    ...each(['imgTipTab0', 'imgTipTab1', 'imgTipTab2', 'imgTipTab3'], (index) =>
      redDot({ x: 160 + index * 166, y: 308 }),
    ),
    listTask: list({ x: 6, y: 366, width: 666, height: 560, spaceY: 6, cell: taskCell }),
    ...rewardBubble(206),
  },
  planSize,
) {}
