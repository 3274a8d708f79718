/*
 * Builds the camp bonus window: a list of camps, each with its own inner list of steps, above a
 * summary of the present bonus. In the summary, labNone and listSum lie on the same spot, so the
 * two would overlap if shown together.
 */
import { box, custom, image, label, list, rich, view } from '#engine';
import { hidesBar, inMiddle, windowFrame } from '../kit/frames';
import { attributeCell } from '../kit/heroParts';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/**
 * The camp list is 580 wide at x 40, which leaves 40 free on the right as well.
 */
const size = { width: 660, height: 920 } as const;

/**
 * One line of the inner list. At 28 high, two of them fill its 56.
 */
const step = custom('HTMLBox', { width: 440, height: 28 }, { desc: rich({ width: 440 }) });

/**
 * With the gap of 4 each cell takes 110, so six camps fill the list's 660. The row picture is 2
 * lower than the cell, which adds to the gap that is seen between rows.
 */
const camp = custom(
  'CampFmtCell',
  { width: 580, height: 106 },
  {
    imgRow: image({ ...skins.row, width: 580, height: 104 }),
    imgCamp: custom('EditorImg', { x: 18, y: 18, width: 64, height: 64, baseUI: true }),
    labCamp: label({ x: 100, y: 8, fontSize: fontSize.normal, color: textColor.onPaperTitle }),
    listFmts: list({ x: 100, y: 38, width: 460, height: 56, cell: step }),
  },
);

/** What a line-up gains by heroes of the same camp. */
export class yingxiongbuzhen1UI extends view(
  'yingxiongbuzhen1',
  {
    ...windowFrame('阵营加成', size.width, size.height),
    listCamps: list({ x: 40, y: 76, width: 580, height: 660, spaceY: 4, cell: camp }),
    boxSum: box(
      { x: 40, y: 750 },
      {
        labSum: label({
          text: '当前加成',
          fontSize: fontSize.normal,
          color: textColor.onPaperTitle,
        }),
        labNone: label({
          y: 44,
          text: '同阵营的英雄越多，加成越高',
          fontSize: fontSize.normal,
          color: textColor.onPaperSoft,
        }),
        listSum: list({
          y: 36,
          width: 580,
          height: 80,
          columns: 2,
          spaceX: 8,
          spaceY: 6,
          cell: attributeCell(286),
        }),
      },
    ),
  },
  inMiddle(size.width, size.height),
  hidesBar,
) {}
