/*
 * Lays out the purchase dialog as a stack of boxes: the item with its price and limit, the count
 * controls, the total, and the two buttons. The boxes have fixed places, each beginning at or just
 * below the end of the one before: 0, 170, 330 and 390. Name, cost, count and total start without
 * text and must be filled in before the dialog makes sense.
 */
import { box, custom, image, label, view } from '#engine';
import { itemIcon } from '../kit/cells';
import { cancelButton, pushButton } from '../kit/frames';
import { goodsBadge } from '../kit/goodsParts';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { countControls, tipClose, tipGround, tipPlate, tipView, tipWidth } from '../kit/tipParts';

/**
 * The buttons stand 116 to either side of this line, so they stay symmetrical when the tip's width
 * changes.
 */
const middle = tipWidth / 2;

/**
 * The plate behind the total; its place is added where it is used. The icon and the text lie
 * inside it, so their coordinates count from its corner: the text ends at 50 + 110 = 160, within
 * the 170.
 */
const sum = { ...skins.coinPlate, width: 170, height: 44 } as const;

/** Asks how many times something is to be bought. */
export class daojugoumaiUI extends view(
  'daojugoumai',
  {
    backGround: tipGround(),
    boxItem: box(
      { width: tipWidth, height: 170 },
      {
        imgHead: tipPlate(),
        imgCtn: itemIcon({ x: 38, y: 34 }),
        imgCount: goodsBadge('labCounts', { x: 24, y: 20 }),
        labName: label({ x: 164, y: 38, fontSize: fontSize.large }),
        imgCost: custom('EditorImg', { x: 160, y: 80, width: 44, height: 44, input: 'on' }),
        labCost: label({ x: 210, y: 90, color: textColor.onLacquer }),
        labLimit: label({
          x: 300,
          y: 90,
          width: 210,
          align: 'right',
          color: textColor.onLacquerSoft,
        }),
      },
    ),
    boxNum: box(
      { y: 170, width: tipWidth, height: 156 },
      {
        labNumTitle: label({ x: 64, y: 10, text: '购买数量：', color: textColor.onPaperSoft }),
        ...countControls(70),
        labNum: label({
          x: 195,
          y: 56,
          width: 170,
          align: 'center',
          fontSize: fontSize.large,
          color: textColor.onPaper,
        }),
      },
    ),
    boxTotal: box(
      { y: 330, width: tipWidth, height: 60 },
      {
        labTotalTitle: label({ x: 130, y: 16, text: '总价：', color: textColor.onPaperSoft }),
        imgSum: image(
          { ...sum, x: 210, y: 8 },
          {
            imgTotal: custom('EditorImg', { x: 4, y: 2, width: 40, height: 40 }),
            labTotal: label({ x: 50, y: 11, width: 110, color: textColor.onLacquer }),
          },
        ),
      },
    ),
    boxBuy: box(
      { y: 390, width: tipWidth, height: 90 },
      {
        btnCancel: cancelButton({ x: middle - 116, y: 48 }),
        btnBuy: pushButton('购 买', 'orange', { x: middle + 116, y: 48 }),
      },
    ),
    ...tipClose(),
  },
  tipView,
) {}
