/*
 * Lays out the fund window: a row of selectable tabs above a list of rewards, with a note and the
 * buy button over both. The two cells are defined once and handed to the lists as patterns for
 * their entries.
 */
import { box, custom, image, label, list, view } from '#engine';
import { rewardCell } from '../kit/cells';
import {
  claimButton,
  hidesBar,
  inMiddle,
  inRow,
  pushButton,
  redDot,
  windowFrame,
} from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';

/**
 * Read by both the frame and the centring, which must agree.
 */
const size = { width: 710, height: 1090 } as const;

/**
 * The picture sits 2 pixels inside the square, so the selection frame, hidden at first and of full
 * size, shows around it.
 */
const typeTab = box(
  { width: 116, height: 116, input: 'on' },
  {
    fund: custom('EditorImg', { x: 2, y: 2, width: 112, height: 112, unloadedIcon: false }),
    selectBox: image({ ...skins.selected, width: 116, height: 116, visible: false }),
    tip: redDot({ x: 104, y: 14 }),
  },
);

/**
 * With a step of 148 + 4 = 152, the list's 560 pixels show three whole rows and part of a fourth.
 */
const reward = custom(
  'FundRwdBox',
  { width: 632, height: 148 },
  {
    imgRow: image({ ...skins.row, width: 632, height: 146 }),
    listItem: list({ x: 18, y: 20, height: 106, spaceX: 6, horizontal: true, cell: rewardCell() }),
    name: label({ x: 252, y: 40, width: 220, color: textColor.onPaperTitle }),
    pro: label({ x: 252, y: 80, width: 220, fontSize: fontSize.normal }),
    btnGet: claimButton({ ...inRow, x: 546, y: 72 }),
    tip: redDot({ x: 610, y: 48 }),
  },
);

/** Funds: bought once, they pay for what the player reaches. */
export class jijinUI extends view(
  'jijin',
  {
    ...windowFrame('基 金', size.width, size.height),
    imgRes: image({ skin: 'ui/jijin/fund.png', x: 36, y: 66 }),
    labNote: label({
      ...outlined,
      x: 66,
      y: 236,
      width: 360,
      text: '一次购买，每达成一个目标\n就领取一份奖励',
    }),
    btnBuy: pushButton('', 'orange', { x: 560, y: 288 }),
    listType: list({
      x: 44,
      y: 346,
      height: 116,
      spaceX: 16,
      horizontal: true,
      selectEnable: true,
      cell: typeTab,
    }),
    imgPage: image({ ...skins.inset, x: 32, y: 472, width: 646, height: 576 }),
    listItem: list({ x: 39, y: 480, width: 632, height: 560, spaceY: 4, cell: reward }),
  },
  inMiddle(size.width, size.height),
  hidesBar,
) {}
