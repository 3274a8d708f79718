/*
 * Lays out a framed window of 710 by 880 around one list of relics to choose from. The row
 * template is built once, ahead of the class, and handed to the list as its cell.
 */
import { box, custom, image, label, list, rich, view } from '#engine';
import { inMiddle, roundButton, smallButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/**
 * `act` and `drop` lie on the same spot, x 560 and y 72, so only one of them can be shown at a
 * time. Five rows fit the list: 5 * 146 + 4 gaps of 4 = 746 of its 750.
 */
const row = custom(
  'RelicOperCell',
  { width: 640, height: 146 },
  {
    imgRow: image({ ...skins.row, width: 640, height: 144 }),
    ctn: box(
      { x: 14, y: 20, width: 100, height: 100 },
      {
        imgSlot: image({ ...skins.slot, width: 100, height: 100 }),
        icon: custom('EditorImg', { x: 8, y: 8, width: 84, height: 84 }),
      },
    ),
    boxNameLev: box(
      { x: 128, y: 14, width: 330, height: 30 },
      {
        name: label({ fontSize: fontSize.large, color: textColor.onPaperTitle }),
        lev: label({ x: 100, y: 4, fontSize: 20, color: textColor.onPaperSoft }),
      },
    ),
    tip: roundButton('btn_help.png', { x: 300, y: 29, width: 34, height: 34 }),
    team: label({ x: 326, y: 20, fontSize: fontSize.small, color: textColor.good }),
    pDesc: box(
      { x: 128, y: 50, width: 350, height: 88 },
      { desc: rich({ width: 350, height: 88 }) },
    ),
    act: smallButton('装备', 'yellow', { x: 560, y: 72 }),
    drop: smallButton('卸下', 'green', { x: 560, y: 72 }),
  },
);

/** The relics that a team can carry. */
export class shenqigenghuanUI extends view(
  'shenqigenghuan',
  {
    ...windowFrame('选择神器', 710, 880),
    listRelic: list({ x: 35, y: 70, width: 640, height: 750, spaceY: 4, cell: row }),
  },
  inMiddle(710, 880),
) {}
