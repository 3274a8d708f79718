/*
 * Shows the old and the new level with an arrow between them, then the rewards, then a list of
 * functions. Each list shares a box with its heading, so a section can be moved or hidden in one
 * piece. The closing hint hangs from the bottom edge instead of having a y, and so follows the
 * height.
 */
import { box, custom, image, label, list, view } from '#engine';
import { rewardCell } from '../kit/cells';
import { inMiddle } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

const path = (name: string) => `ui/baseUI/${name}`;

/**
 * Dialog, sections and placement share it, so whatever is centred in them has its middle at 310.
 */
const width = 620;

const heading = (text: string) =>
  image(
    { ...skins.strip, centerX: 0, width: 240, height: 40 },
    { labHeading: label({ centerX: 0, centerY: 0, text, color: textColor.onLacquer }) },
  );

/**
 * The numbers mirror each other about 310: the old one is aligned right and ends at 130 + 120 =
 * 250, the new one starts at 370. The old one names its colour after the spread and so replaces
 * this one.
 */
const level = { y: 92, width: 120, fontSize: 44, color: textColor.onPaperTitle } as const;

/**
 * The picture is 2 lower than the cell, which is what parts the rows, as the list sets no space.
 */
const funcCell = box(
  { width: 540, height: 112 },
  {
    imgRow: image({ ...skins.row, width: 540, height: 110 }),
    imgFun: custom('EditorImg', { x: 16, y: 13, width: 84, height: 84 }),
    labFun: label({ x: 118, y: 20, fontSize: fontSize.large, color: textColor.onPaperTitle }),
    labDesc: label({ x: 118, y: 60, fontSize: fontSize.small, color: textColor.onPaperSoft }),
    labCon: label({ x: 390, y: 24, width: 130, align: 'right', color: textColor.good }),
  },
);

/** The player has risen to another level. */
export class dengjitishengUI extends view(
  'dengjitisheng',
  {
    imgBG: image({ ...skins.dialog, width, height: 400, input: 'on' }),
    imgTitle: image({ skin: path('art_shengji.png'), centerX: 0, y: -10 }),
    labOldLev: label({ ...level, x: 130, align: 'right', color: textColor.onPaperSoft }),
    imgRise: image({ skin: path('arrow_right.png'), centerX: 0, y: 96 }),
    labCurLev: label({ ...level, x: 370 }),
    boxRwd: box(
      { y: 164, width, height: 160 },
      {
        imgRwdHead: heading('升级奖励'),
        listRwd: list({
          y: 50,
          centerX: 0,
          height: 106,
          spaceX: 14,
          horizontal: true,
          cell: rewardCell(),
        }),
      },
    ),
    boxFunc: box(
      { y: 344, width },
      {
        imgFuncHead: heading('功能预告'),
        listFunc: list({ x: 40, y: 52, width: 540, cell: funcCell }),
      },
    ),
    labClose: label({
      centerX: 0,
      bottom: 22,
      text: '点击空白处关闭',
      fontSize: fontSize.small,
      color: textColor.onPaperSoft,
    }),
  },
  inMiddle(width, 400),
) {}
