import { custom, image, label, list, view } from '#engine';
import { rewardCell } from '../kit/cells';
import { pushButton, redDot } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined } from '../kit/theme';
import { pageSize } from './frameParts';

const step = custom(
  'SuperChargeBox',
  { width: 666, height: 172 },
  {
    imgRow: image({ ...skins.dark, width: 666, height: 170 }),
    desc: label({ ...outlined, x: 48, y: 16, fontSize: fontSize.normal }),
    pro: label({ ...outlined, y: 16, fontSize: fontSize.normal }),
    listItem: list({ x: 24, y: 50, height: 106, spaceX: 8, horizontal: true, cell: rewardCell() }),
    btnGet: pushButton('领取', 'red', { x: 566, y: 102, width: 140, height: 56, labelSize: 24 }),
    tip: redDot({ x: 630, y: 78 }),
  },
);

/** Rewards for what is recharged during an event. */
export class chaozhileichongUI extends view(
  'chaozhileichong',
  {
    listRwd: list({ x: 6, y: 4, width: 666, height: pageSize.height - 8, spaceY: 8, cell: step }),
  },
  pageSize,
) {}
