/*
 * Lays out a window with a scrolling list of packs, where a pack shows its contents, price, buy
 * button and a bar with gifts along it. Cells are nested: the window's list repeats `group`, and
 * the gift list inside a group repeats `step`. The preview bubble lies outside the list, so one
 * bubble serves all the groups; it starts hidden and has no x, y or width here.
 */
import { bar, custom, image, label, list, view } from '#engine';
import { rewardCell } from '../kit/cells';
import { inMiddle, inRow, pushButton, redDot, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/**
 * Goes to both the frame and `inMiddle`, which have to agree. The list of 632 at x 34 leaves 34 px
 * on either side of 700.
 */
const size = { width: 700, height: 1080 } as const;

/**
 * The gap between picture and count is there for the bar of the group: with the list at y 176 the
 * picture ends at 245, the bar's back runs from 246 to 266, and the count starts at 270.
 */
const step = custom(
  'GiftBox',
  { width: 66, height: 120 },
  {
    btnRwd: image({ width: 66, height: 69, input: 'on' }),
    imgTipRwd: redDot({ x: 60, y: 8 }),
    labCnt: label({ y: 94, width: 66, align: 'center', color: textColor.onPaperTitle }),
  },
);

/**
 * Three groups fill the list: 2 * (310 + 6) + 308 = 940, the last 2 px of the third being empty.
 * Gifts are 66 + 64 = 130 px apart, so a fourth ends at 106 + 390 + 66 = 562, just before the
 * bar's back ends at 570.
 */
const group = custom(
  'AllGiftBox',
  { width: 632, height: 310 },
  {
    imgRow: image({ ...skins.row, width: 632, height: 308 }),
    name: label({ x: 24, y: 14, fontSize: fontSize.large, color: textColor.onPaperTitle }),
    labCountName: label({ x: 400, y: 18, text: '全服已购', color: textColor.onPaperSoft }),
    count: label({ x: 500, y: 18 }),
    rwd: list({
      x: 22,
      y: 52,
      width: 432,
      height: 106,
      spaceX: 2,
      horizontal: true,
      cell: rewardCell(),
    }),
    price: label({ x: 466, y: 66, width: 140, align: 'center', color: textColor.onPaper }),
    buy: pushButton('', 'orange', { ...inRow, x: 536, y: 124 }),
    imgProBack: image({ ...skins.barBack, x: 62, y: 246, width: 508, height: 20 }),
    proRwd: bar({ ...skins.barGold, x: 66, y: 249, height: 14 }),
    gift: list({ x: 106, y: 176, height: 120, spaceX: 64, horizontal: true, cell: step }),
  },
);

/** Packs that the whole server buys together. */
export class quanfuxiangouUI extends view(
  'quanfuxiangou',
  {
    ...windowFrame('全服抢购', size.width, size.height),
    labTimeName: label({ x: 40, y: 66, text: '剩余时间', color: textColor.onPaperSoft }),
    labTime: label({ x: 136, y: 66 }),
    listRwd: list({ x: 34, y: 100, width: 632, height: 940, spaceY: 6, cell: group }),
    imgPreview: image(
      { ...skins.bubble, height: 136, visible: false, input: 'on' },
      {
        listShowItem: list({
          x: 15,
          y: 15,
          height: 106,
          spaceX: 5,
          horizontal: true,
          cell: rewardCell(),
        }),
      },
    ),
  },
  inMiddle(size.width, size.height),
) {}
