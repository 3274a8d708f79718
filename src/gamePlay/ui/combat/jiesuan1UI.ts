/*
 * Builds the screen after a lost battle: a full ground, and over it a result box set slightly
 * above the middle. Positions within the box count from its own corner, so the title, the band,
 * the row of ways and the buttons move as one when the box is shifted. The return and confirm
 * buttons at x 230 and 520 lie evenly around the middle at 375.
 */
import { box, custom, image, label, list, view } from '#engine';
import { hidesBar, pushButton, smallButton } from '../kit/frames';
import { onDark, resultGround, rewardBand, verdict } from '../kit/resultParts';
import { fontSize, textColor } from '../kit/theme';

/**
 * The name is wider than its cell: from -6 to 99 it stands out by 6 on either side of 93, which
 * keeps it centred.
 */
const wayCell = custom(
  'FailStrongerBox',
  { width: 93, height: 124 },
  {
    btnAction: image({ width: 92, height: 84 }),
    labName: label({ ...onDark, x: -6, y: 88, width: 105, align: 'center', fontSize: 20 }),
  },
);

/** A defeat, with the ways to become stronger. */
export class jiesuan1UI extends view(
  'jiesuan1',
  {
    imgAdptBg: resultGround(),
    boxResult: box(
      { width: 750, height: 820, centerY: -30 },
      {
        imgEff: image({ skin: 'ui/baseUI/di_jianbian.png', y: 20, width: 750, height: 300 }),
        imgTitle: verdict('defeat', { y: 160 }),
        imgBand: rewardBand(320, 392),
        labMapType: label({ ...onDark, centerX: 0, y: 374, fontSize: fontSize.normal }),
        labWays: label({
          ...onDark,
          centerX: 0,
          y: 416,
          text: '试试这些，再来一战',
          fontSize: fontSize.large,
          color: textColor.gold,
        }),
        boxWays: box(
          { y: 466, width: 750, height: 130 },
          { listStronger: list({ centerX: 0, height: 130, spaceX: 5, rows: 1, cell: wayCell }) },
        ),
        btnStatistics: smallButton('战 报', 'green', { x: 375, y: 626 }),
        btnBack2Sys: pushButton('返 回', 'blue', { x: 230, y: 746 }),
        btnConfirm: pushButton('确 定', 'orange', { x: 520, y: 746 }),
        labRestT4Close: label({ ...onDark, centerX: 0, y: 800, fontSize: 20 }),
      },
    ),
  },
  { width: 750, height: 1334 },
  hidesBar,
) {}
