/*
 * Builds the window for large recharges: a horizontal list of tiers, a text about the chosen one,
 * and a vertical list of days that each hold their own row of rewards. Below stand the total
 * recharged and one button place.
 */
import { box, button, image, label, list, rich, view } from '#engine';
import { rewardCell } from '../kit/cells';
import { claimButton, inMiddle, pushButton, redDot, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { textColor } from '../kit/theme';

/**
 * Taller than the daily window, to make room for the list of days.
 */
const size = { width: 700, height: 1090 } as const;

/**
 * Shared by the recharge and claim buttons, which take turns. It lies right of the middle because
 * the total stands at the left.
 */
const charge = { x: 550, y: 1012 } as const;

/**
 * A list cell, so the button sits inside a box that takes the input. The frame and the dot start
 * hidden or on top of it, and the frame is 2 wider on each side than the button.
 */
const tierTab = box(
  { width: 116, height: 116, input: 'on' },
  {
    btn: button({ x: 2, y: 2, width: 112, height: 112 }),
    selectBox: image({ ...skins.selected, width: 116, height: 116, visible: false }),
    tip: redDot({ x: 104, y: 14 }),
  },
);

/**
 * One login day with its rewards. The list is 442 high and each row takes 124 + 4, so three rows
 * fit whole and a fourth shows in part. The reward list starts at 136, just past the 130 kept for
 * the day's name.
 */
const day = box(
  { width: 614, height: 124 },
  {
    imgRow: image({ ...skins.row, width: 614, height: 122 }),
    day: label({ y: 48, width: 130, align: 'center', color: textColor.onPaperTitle }),
    rwds: list({ x: 136, y: 8, height: 106, spaceX: 10, horizontal: true, cell: rewardCell() }),
    goted: image({ skin: 'ui/baseUI/img_got.png', x: 480, y: 36 }),
  },
);

/** The rewards for large recharges, one for each of the next login days. */
export class shouchong2UI extends view(
  'shouchong2',
  {
    ...windowFrame('豪华首充', size.width, size.height),
    imgBG: image({ skin: 'ui/fuli/luxury.png', x: 31, y: 66 }),
    htmlVal: rich({ x: 60, y: 220, width: 400, height: 30 }),
    listTab: list({
      x: 60,
      y: 344,
      height: 116,
      spaceX: 16,
      horizontal: true,
      selectEnable: true,
      cell: tierTab,
    }),
    htmlDesc: rich({ x: 40, y: 476, width: 620, height: 30, style: { align: 'center' } }),
    imgPage: image({ ...skins.inset, x: 36, y: 510, width: 628, height: 456 }),
    listRwds: list({ x: 43, y: 517, width: 614, height: 442, spaceY: 4, cell: day }),
    labYBName: label({ x: 50, y: 1000, text: '累计充值', color: textColor.onPaperSoft }),
    labYB: label({ x: 150, y: 1000, color: textColor.onPaperTitle }),
    btnCharge: pushButton('去充值', 'green', charge),
    btnGet: claimButton(charge),
    imgTip: redDot({ x: 640, y: 986 }),
  },
  inMiddle(size.width, size.height),
) {}
