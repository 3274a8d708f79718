/*
 * Lays out an item's tip with a list of ways to get it under the item's details. The text for an
 * empty list lies at the top of the list's own area, so it must be hidden when there are rows.
 */
import { box, custom, image, label, list, view } from '#engine';
import { goButton, inRow } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { itemInfo, tipClose, tipGround, tipMargin, tipView, tipWidth } from '../kit/tipParts';

/**
 * What remains between equal margins on both sides. The rows use it too, and their button is
 * placed back from it by 80. The height of 270 shows three rows, 3 * 74 + 2 * 8 = 238, and the top
 * of a fourth.
 */
const listWidth = tipWidth - 2 * tipMargin;

/** The ways to get an item. */
export class daojutips12UI extends view(
  'daojutips12',
  {
    backGround: tipGround(),
    boxItem: itemInfo(),
    boxGetWay: box(
      { x: tipMargin, y: 236 },
      {
        labWay: label({
          y: 14,
          text: '获取途径',
          fontSize: fontSize.large,
          color: textColor.onPaperTitle,
        }),
        labNone: label({ y: 60, text: '暂无获取途径', color: textColor.onPaperSoft }),
        listGetWay: list({
          y: 54,
          width: listWidth,
          height: 270,
          spaceY: 8,
          cell: custom(
            'GetItemCell',
            { width: listWidth, height: 74 },
            {
              imgRow: image({ ...skins.row, width: listWidth, height: 74 }),
              textWay: label({ x: 20, centerY: -2, color: textColor.onPaper }),
              openDesc: label({ right: 20, centerY: -2, color: textColor.onPaperSoft }),
              btnGoto: goButton({ ...inRow, x: listWidth - 80, y: 37 }),
            },
          ),
        }),
      },
    ),
    ...tipClose(),
  },
  tipView,
) {}
