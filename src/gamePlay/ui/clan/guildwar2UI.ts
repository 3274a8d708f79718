/*
 * Lays out the stages of a season as a list, with a line for the remaining time above it. Each row
 * shows the stage picture and the points it takes on the left, and on the right a nested row of
 * reward icons that spans 170 to 610 inside the cell.
 */
import { custom, image, label, list, view } from '#engine';
import { itemIcon } from '../kit/cells';
import { inMiddle, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { rowWidth, small, soft, strong } from './clanParts';

/**
 * The list ends at 120 + 840 = 960, which leaves 40 below. Five rows of 140 with their gaps take
 * 732, so a sixth shows only in part.
 */
const size = { width: 706, height: 1000 } as const;

/** The stages of a season with what they bring. */
export class guildwar2UI extends view(
  'guildwar2',
  {
    ...windowFrame('段位奖励', size.width, size.height),
    labRestT: label({ ...soft, x: 30, y: 80, width: 646, align: 'center' }),
    listStageRwd: list({
      x: 42,
      y: 120,
      width: rowWidth,
      height: 840,
      spaceY: 8,
      cell: custom(
        'CBStageCell',
        { width: rowWidth, height: 140 },
        {
          imgRow: image({ ...skins.row, width: rowWidth, height: 140 }),
          imgStage: custom('EditorImg', { x: 26, y: 14, width: 84, height: 84 }),
          labTitle: label({ ...small, x: 22, y: 106, text: '积分' }),
          labScore: label({ ...strong, x: 66, y: 103 }),
          listRwd: list({
            x: 170,
            y: 16,
            width: 440,
            height: 106,
            spaceX: 14,
            horizontal: true,
            cell: itemIcon(),
          }),
        },
      ),
    }),
  },
  inMiddle(size.width, size.height),
) {}
