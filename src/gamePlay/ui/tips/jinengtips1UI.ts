/*
 * Lays out a skill's tip as a head with blocks for description, buffs and upgrade below it. The
 * blocks start at fixed heights of 180, 260 and 350, so a description taller than about 76 runs
 * into the next block unless that is moved.
 */
import { box, custom, image, label, list, rich, view } from '#engine';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { tipGround, tipMargin, tipPlate, tipView, tipWidth } from '../kit/tipParts';

/**
 * Keeps the same margin on the right as the blocks have on the left.
 */
const textWidth = tipWidth - 2 * tipMargin;

/**
 * Spread into a new style each time. The upgrade text names its own colour after the spread, which
 * therefore wins.
 */
const text = { color: textColor.onPaper, lineHeight: 30 } as const;

/**
 * The description starts at 80 and is 96 narrower than the row, which leaves 16 free on the right.
 */
const buffRow = custom(
  'BuffBox',
  { width: textWidth, height: 80 },
  {
    imgRow: image({ ...skins.row, width: textWidth, height: 80 }),
    icon: custom('EditorImg', { x: 14, y: 14, width: 48, height: 48 }),
    name: label({ x: 72, y: 10, fontSize: 20, color: textColor.onPaperTitle }),
    desc: rich({ x: 80, y: 38, width: textWidth - 96, style: { fontSize: 20 } }),
  },
);

/** The tip of a skill. */
export class jinengtips1UI extends view(
  'jinengtips1',
  {
    backGround: tipGround(),
    boxItem: box(
      { width: tipWidth, height: 176 },
      {
        imgHead: tipPlate(),
        imgCtn: custom('EditorImg', { x: 42, y: 40, width: 92, height: 92 }),
        labName: label({ x: 164, y: 48, fontSize: fontSize.large }),
        labLev: label({ y: 52, color: textColor.onLacquerSoft }),
        labType: label({ x: 164, y: 94, color: textColor.onLacquerSoft }),
      },
    ),
    boxDesc: box(
      { y: 180, width: tipWidth },
      { htmlDesc: rich({ x: tipMargin, y: 4, width: textWidth, style: { ...text } }) },
    ),
    boxBuff: box(
      { y: 260, width: tipWidth },
      { listBuff: list({ x: tipMargin, width: textWidth, spaceY: 8, cell: buffRow }) },
    ),
    boxUp: box(
      { y: 350, width: tipWidth, height: 56 },
      {
        htmlUp: rich({
          x: tipMargin,
          y: 8,
          width: textWidth,
          style: { ...text, color: textColor.onPaperSoft },
        }),
      },
    ),
  },
  tipView,
) {}
