/*
 * Sets the units of both sides next to each other, each row with a hero icon and its status icons.
 * The line between the columns is a divider picture turned by 90 degrees, so its width of 590
 * becomes its height.
 */
import { box, custom, image, label, list, view } from '#engine';
import { inMiddle } from '../kit/frames';
import { heroIcon } from '../kit/heroIcon';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';

/**
 * The number ends at 16 + 28 = 44, the right edge of the cell.
 */
const statusIcon = custom(
  'BuffIconCell',
  { width: 44, height: 44 },
  {
    imgIcon: custom('EditorImg', { width: 42, height: 42 }),
    labNum: label({
      x: 16,
      y: 22,
      width: 28,
      align: 'right',
      fontSize: 18,
      ...outlined,
    }),
  },
);

/**
 * Four icons of 44 with gaps of 5 need 191, and from x 100 they end at 291 of 306.
 */
const unitRow = custom(
  'FellowBuffCell',
  { width: 306, height: 96 },
  {
    imgRow: image({ ...skins.row, width: 306, height: 92 }),
    boxGrid: heroIcon({ x: 10, y: 7, scaleX: 0.73, scaleY: 0.73 }),
    listBuffs: list({ x: 100, y: 22, columns: 4, rows: 1, spaceX: 5, cell: statusIcon }),
  },
);

/**
 * Six rows of 96 take 576 of the 580.
 */
const side = (x: number) => list({ x, y: 92, width: 306, height: 580, rows: 6, cell: unitRow });

/**
 * Matches the list's x and width to stay centred above it.
 */
const sideName = (x: number) =>
  label({
    x,
    y: 52,
    width: 306,
    align: 'center',
    fontSize: fontSize.normal,
    color: textColor.onPaperTitle,
  });

/** Both sides of a battle with the statuses of their units. */
export class buffUI extends view(
  'buff',
  {
    imgBg: image(
      { ...skins.dialog, width: 710, height: 712, input: 'on' },
      {
        labSelfName: sideName(40),
        labTargetName: sideName(364),
        listSelf: side(40),
        listFoe: side(364),
        boxLine: box(
          { x: 354, y: 60, width: 2, height: 590 },
          { imgLine: image({ skin: 'ui/baseUI/divider.png', rotation: 90, x: 6, width: 590 }) },
        ),
      },
    ),
  },
  inMiddle(710, 712),
) {}
