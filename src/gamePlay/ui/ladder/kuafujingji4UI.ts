/*
 * Lays out the ranking of the ladder; rankRow builds both the cells of the list and the player's
 * own row, so their columns match as long as both start at x 30.
 */
import { image, label, list, view } from '#engine';
import { inMiddle, windowFrame } from '../kit/frames';
import { rankRow } from '../kit/rankParts';
import { skins } from '../kit/skins';
import { textColor } from '../kit/theme';

/**
 * Only frame and placement take this size. The list ends at 846, and the plate of the player's own
 * row fills 856 to 968 of the 1000.
 */
const size = { width: 706, height: 1000 } as const;

/** The first places of the ladder, and the player's own. */
export class kuafujingji4UI extends view(
  'kuafujingji4',
  {
    ...windowFrame('天梯排行', size.width, size.height),
    labPower: label({
      x: 434,
      y: 74,
      width: 220,
      align: 'right',
      text: '战斗力',
      color: textColor.onPaperSoft,
    }),
    listRank: list({ x: 30, y: 104, width: 646, height: 742, spaceY: 6, cell: rankRow() }),
    imgMine: image({ ...skins.inset, x: 23, y: 856, width: 660, height: 112 }),
    boxMine: rankRow({ x: 30, y: 864 }),
  },
  inMiddle(size.width, size.height),
) {}
