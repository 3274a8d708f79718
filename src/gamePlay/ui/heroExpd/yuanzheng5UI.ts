/*
 * Lays out a shop window: a grid of goods, a hint below it and one button at the bottom. The look
 * of one article is built first as a cell and repeated by the list; names, costs and the hint have
 * no text until they are filled in.
 */
import { box, custom, image, label, list, view } from '#engine';
import { goButton, inMiddle, pushButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';
import { expeditionPath as path } from './expeditionParts';

const size = { width: 690, height: 800 } as const;

/**
 * Three cells of 196 with two gaps of 10 give exactly the list's width of 608, so a wider cell
 * would no longer fit three in a row. boxPrice lies on btnBuy, which has no caption, and leaves
 * presses to it by having its input off. imgSold covers the same spot as the button and the price,
 * so it can't be shown together with them and stay clear.
 */
const goods = custom(
  'HExpdGoodsCell',
  { width: 196, height: 254 },
  {
    imgRow: image({ ...skins.row, width: 196, height: 252 }),
    imgBg: box({ x: 45, y: 18, width: 106, height: 106 }),
    labName: label({ y: 132, width: 196, align: 'center', fontSize: fontSize.small }),
    imgDis: image(
      { skin: path('discount.png'), x: 134, y: 6 },
      { labDis: label({ y: 16, width: 58, align: 'center', fontSize: 20, ...outlined }) },
    ),
    btnBuy: pushButton('', 'green', { x: 98, y: 204, width: 160, height: 58 }),
    boxPrice: box(
      { x: 30, y: 184, width: 136, height: 40, input: 'off' },
      {
        imgCoin: custom('EditorImg', { x: 4, width: 38, height: 38 }),
        labCost: label({ x: 46, y: 8, width: 84, align: 'center', ...outlined }),
      },
    ),
    imgSold: image({ skin: path('sold.png'), x: 38, y: 182 }),
  },
);

/** The shop of a stage. */
export class yuanzheng5UI extends view(
  'yuanzheng5',
  {
    boxWindow: box(size, {
      ...windowFrame('行 商', size.width, size.height),
      listGoods: list({
        x: 41,
        y: 84,
        width: 608,
        height: 520,
        columns: 3,
        spaceX: 10,
        spaceY: 10,
        cell: goods,
      }),
      labHint: label({
        y: 628,
        width: size.width,
        align: 'center',
        color: textColor.onPaperSoft,
      }),
      btnOper: goButton({ centerX: 0, y: 706 }),
    }),
  },
  inMiddle(size.width, size.height),
) {}
