import { custom, image, label, list, rich, view } from '#engine';
import { rewardCell } from '../kit/cells';
import { pushButton, redDot } from '../kit/frames';
import { skins } from '../kit/skins';
import { textColor } from '../kit/theme';
import { pageSize } from './frameParts';

const task = custom(
  'PointGoldBox',
  { width: 666, height: 172 },
  {
    imgRow: image({ ...skins.row, width: 666, height: 170 }),
    desc: rich({ x: 26, y: 16, width: 480 }),
    labPro: label({ x: 496, y: 18, width: 140, align: 'center', color: textColor.onPaperSoft }),
    listItem: list({ x: 24, y: 50, height: 106, spaceX: 8, horizontal: true, cell: rewardCell() }),
    btnGet: pushButton('领取', 'red', { x: 566, y: 102, width: 140, height: 56, labelSize: 24 }),
    imgTips: redDot({ x: 630, y: 78 }),
  },
);

const buttonsY = pageSize.height - 40;

/** Tasks that count how often the player does something during an event. */
export class dianshichengjinUI extends view(
  'dianshichengjin',
  {
    listRwd: list({ x: 6, y: 4, width: 666, height: buttonsY - 46, spaceY: 8, cell: task }),
    btnRank: pushButton('排名奖励', 'blue', { x: 210, y: buttonsY }),
    btnRwd: pushButton('排行榜', 'blue', { x: 468, y: buttonsY }),
  },
  pageSize,
) {}
