/*
 * Lays out one page of an event as a single list of reward steps, 4 short of the page at top and
 * bottom.
 */
import { custom, image, label, list, view } from '#engine';
import { skins } from '../kit/skins';
import { fontSize, outlined } from '../kit/theme';
import { pageSize, rowParts, rowSize } from './frameParts';

/**
 * Rewards, button and dot come from the shared rowParts, while the darker ground and the outlined
 * texts are its own. The ground's 666 matches the width of listRwd.
 */
const step = custom('SuperChargeBox', rowSize, {
  imgRow: image({ ...skins.dark, width: 666, height: 170 }),
  desc: label({ ...outlined, x: 48, y: 16, fontSize: fontSize.normal }),
  pro: label({ ...outlined, y: 16, fontSize: fontSize.normal }),
  listItem: rowParts.rewards,
  btnGet: rowParts.button,
  tip: rowParts.dot,
});

/** Rewards for what is recharged during an event. */
export class chaozhileichongUI extends view(
  'chaozhileichong',
  {
    listRwd: list({ x: 6, y: 4, width: 666, height: pageSize.height - 8, spaceY: 8, cell: step }),
  },
  pageSize,
) {}
