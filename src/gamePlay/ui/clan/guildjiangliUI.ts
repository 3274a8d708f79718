/*
 * Lays out a sheet with one row per activity level, the condition as rich text on the left and its
 * rewards as a nested row of icons on the right. The outer list and the one inside each cell are
 * both called listRwd; they do not clash because the inner one belongs to the cell.
 */
import { custom, image, list, rich, view } from '#engine';
import { itemIcon } from '../kit/cells';
import { inMiddle, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { rowWidth } from './clanParts';

/**
 * The sheet ends at 78 + 748 = 826, inside this height.
 */
const size = { width: 706, height: 860 } as const;

/** What every activity level brings. */
export class guildjiangliUI extends view(
  'guildjiangli',
  {
    ...windowFrame('活跃奖励', size.width, size.height),
    imgSheet: image({ ...skins.paper, x: 32, y: 78, width: 642, height: 748 }),
    listRwd: list({
      x: 42,
      y: 90,
      width: rowWidth,
      height: 724,
      spaceY: 8,
      cell: custom(
        'ClanTaskRwdCell',
        { width: rowWidth, height: 130 },
        {
          imgRow: image({ ...skins.row, width: rowWidth, height: 130 }),
          desc: rich({ x: 28, y: 50, width: 260, style: { fontSize: 24 } }),
          listRwd: list({
            x: 330,
            y: 12,
            height: 106,
            horizontal: true,
            spaceX: 10,
            cell: itemIcon(),
          }),
        },
      ),
    }),
  },
  inMiddle(size.width, size.height),
) {}
