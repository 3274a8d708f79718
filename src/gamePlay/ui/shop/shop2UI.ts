/*
 * Lays out a shop page with a three-column grid of goods, a clock line and a foot with the
 * currency and the reset button. The clock and the foot are fixed to the bottom edge, so they move
 * along when the page gets another height. The list gets no height here, so whoever sizes the page
 * has to size it as well.
 */
import { box, custom, image, label, list, view } from '#engine';
import { emptyNote, roundButton, smallButton } from '../kit/frames';
import { goodsParts, goodsSize } from '../kit/goodsParts';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/**
 * The clock line keeps 16 free on both sides: its right text ends at 396 + 264 = 660.
 */
const width = 676;
/**
 * Look of the small texts about time. The clock's top lies 100 + 36 = 136 above the bottom, just
 * within the 140 kept free by belowGoods.
 */
const note = { fontSize: fontSize.small, color: textColor.onPaperSoft } as const;

/** What stands below the goods. */
export const belowGoods = 140;

/** The page of a shop whose goods are drawn. It is as high as the box that holds it. */
export class shop2UI extends view(
  'shop2',
  {
    listItem: list({
      width,
      columns: 3,
      spaceX: 11,
      spaceY: 8,
      cell: custom('RandShopCell', goodsSize, goodsParts()),
    }),
    imgNull: emptyNote({ y: 260 }),
    boxClock: box(
      { bottom: 100, width, height: 36 },
      {
        labTimeDesc: label({ x: 16, y: 8, ...note, text: '商品会随时间更换' }),
        labTime: label({ x: 396, y: 8, width: 264, align: 'right', ...note }),
      },
    ),
    boxFoot: box(
      { x: -9, bottom: 6, width: 694, height: 70 },
      {
        imgOwned: image({ ...skins.coinPlate, x: 6, y: 12, width: 220, height: 46 }),
        imgIcon: custom('EditorImg', { x: 10, y: 14, width: 42, height: 42, input: 'on' }),
        labNum: label({ x: 56, y: 24, width: 126, align: 'center', color: textColor.onLacquer }),
        btnAddCost: roundButton('btn_add.png', { x: 208, y: 35 }),
        labTimeRef: label({ x: 240, y: 14, width: 220, align: 'right', ...note }),
        labTimeFree: label({ x: 240, y: 40, width: 220, align: 'right', ...note }),
        btnReset: smallButton('', 'green', { x: 576, y: 35, width: 210 }),
        imgResetIcon: custom('EditorImg', { x: 486, y: 16, width: 38, height: 38, input: 'off' }),
        labReset: label({
          x: 490,
          y: 22,
          width: 172,
          align: 'center',
          color: textColor.onLacquer,
          stroke: 3,
          strokeColor: textColor.outline,
          input: 'off',
        }),
      },
    ),
  },
  { width, height: 850 },
) {}
