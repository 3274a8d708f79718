import { custom, image, label, list, rich, view } from '#engine';
import { rewardCell } from '../kit/cells';
import { pushButton, redDot } from '../kit/frames';
import { skins } from '../kit/skins';
import { textColor } from '../kit/theme';
import { pageSize } from './frameParts';

const reward = custom(
  'UpStarBox',
  { width: 666, height: 172 },
  {
    imgRow: image({ ...skins.row, width: 666, height: 170 }),
    desc: rich({ x: 26, y: 16, width: 480 }),
    labPro: label({ x: 496, y: 18, width: 140, align: 'center', color: textColor.onPaperSoft }),
    rwd: list({ x: 24, y: 50, height: 106, spaceX: 8, horizontal: true, cell: rewardCell() }),
    go: pushButton('领取', 'red', { x: 566, y: 102, width: 140, height: 56, labelSize: 24 }),
    tip: redDot({ x: 630, y: 78 }),
  },
);

/** Rewards for heroes that get a star during an event. */
export class shengxingyouliUI extends view(
  'shengxingyouli',
  {
    listRwd: list({ x: 6, y: 4, width: 666, height: pageSize.height - 8, spaceY: 8, cell: reward }),
  },
  pageSize,
) {}
