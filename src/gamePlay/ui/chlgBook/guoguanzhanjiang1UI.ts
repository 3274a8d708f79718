/*
 * Shows a scrolling list of record rows in a window, with a note for the case that there is
 * nothing to list. Each row holds a portrait, a name, a level, a power text, a mark and a button,
 * and is filled from outside through these names.
 */
import { custom, image, label, list, view } from '#engine';
import { emptyNote, inMiddle, smallButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/**
 * The list is 576 wide and starts at 32, so 32 remain at the right.
 */
const size = { width: 640, height: 760 } as const;

/**
 * The ground is 2 lower than the cell. With the gap of 8 a row takes 128, so the fifth starts at
 * 512 and its ground ends at 630, just the height of the list.
 */
const rec = custom(
  'RecBox',
  { width: 576, height: 120 },
  {
    imgRow: image({ ...skins.row, width: 576, height: 118 }),
    boxHead: custom(
      'HeadIconBox',
      { x: 16, y: 12, width: 96, height: 96 },
      {
        head: custom('RoundImg', { x: 8, y: 8, width: 80, height: 80 }),
        frame: image({ width: 96, height: 96 }),
      },
    ),
    name: label({ x: 130, y: 24, fontSize: fontSize.large, color: textColor.onPaperTitle }),
    lev: label({ x: 310, y: 28, color: textColor.onPaperSoft }),
    cp: label({ x: 130, y: 68, fontSize: fontSize.small, color: textColor.onPaperSoft }),
    first: image({ skin: 'ui/baseUI/mark_1st.png', x: 388, y: 36, width: 48, height: 48 }),
    btn: smallButton('观 看', 'yellow', { x: 502, y: 60, width: 112 }),
  },
);

/** Who has cleared a chapter of the challenge book. */
export class guoguanzhanjiang1UI extends view(
  'guoguanzhanjiang1',
  {
    ...windowFrame('通关记录', size.width, size.height),
    listRecs: list({ x: 32, y: 84, width: 576, height: 630, spaceY: 8, cell: rec }),
    imgNul: emptyNote({ y: 300 }),
  },
  inMiddle(size.width, size.height),
) {}
