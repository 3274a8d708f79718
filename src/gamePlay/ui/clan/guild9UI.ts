/*
 * Shows the kinds of donation side by side as cards, with the clan's level above and a line of
 * rich text below. Each card has a picture, a price on a plate, what the player and the clan gain
 * from it, and a button.
 */
import { custom, image, label, list, rich, view } from '#engine';
import { inMiddle, roundButton, smallButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';
import { small, soft, strong } from './clanParts';

/**
 * The list is centred, with 37 left at both sides of its 632.
 */
const size = { width: 706, height: 640 } as const;
/**
 * Serves as the size of the card, of its paper and as the height of the list. Three cards and two
 * gaps of 10 make 612 + 20 = 632, the list's width. The picture bg repeats the 204 as a plain
 * number, and the button's 102 is half of it, so both must be changed by hand together with the
 * width.
 */
const cell = { width: 204, height: 376 } as const;

/** Donations to the clan. */
export class guild9UI extends view(
  'guild9',
  {
    ...windowFrame('家族捐献', size.width, size.height),
    btnTip: roundButton('btn_help.png', { x: 70, y: 98 }),
    labLevTitle: label({ ...soft, x: 108, y: 84, text: '家族等级' }),
    labLev: label({ ...strong, x: 206, y: 84 }),
    labDesc: label({ ...soft, x: 370, y: 84, width: 290, align: 'right' }),
    listType: list({
      x: 37,
      y: 130,
      width: 632,
      height: cell.height,
      spaceX: 10,
      horizontal: true,
      cell: custom('ClanDonateBox', cell, {
        imgSheet: image({ ...skins.paper, ...cell }),
        bg: image({ width: 204, height: 200 }),
        imgPlate: image({ ...skins.coinPlate, x: 22, y: 148, width: 160, height: 42 }),
        imgIcon: custom('EditorImg', { x: 28, y: 150, width: 38, height: 38 }),
        val: label({ ...outlined, x: 66, y: 158, width: 108, align: 'center', fontSize: 20 }),
        labContri: label({ ...small, x: 24, y: 222, text: '个人贡献' }),
        contri: label({
          x: 104,
          y: 219,
          width: 78,
          align: 'right',
          fontSize: fontSize.normal,
          color: textColor.good,
        }),
        labExp: label({ ...small, x: 24, y: 258, text: '家族资金' }),
        exp: label({
          x: 104,
          y: 255,
          width: 78,
          align: 'right',
          fontSize: fontSize.normal,
          color: textColor.good,
        }),
        btnCon: smallButton('捐 献', 'green', { x: 102, y: 326, width: 140 }),
      }),
    }),
    htmlDesc: rich({
      x: 40,
      y: 538,
      width: 626,
      style: { fontSize: 22, align: 'center', color: textColor.onPaper },
    }),
  },
  inMiddle(size.width, size.height),
) {}
