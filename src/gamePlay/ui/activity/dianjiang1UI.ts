/*
 * Lays out a window with a list of packs, each with its contents, a count and a button to buy it.
 */
import { custom, image, label, list, view } from '#engine';
import { rewardCell } from '../kit/cells';
import { inMiddle, inRow, pushButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { textColor } from '../kit/theme';

/**
 * Named so that the frame and inMiddle get the same size.
 */
const [width, height] = [700, 570];

/**
 * Three packs with two gaps of 8 take 442 of the list's 446. The count spans 450 to 600, so its
 * centred text stands over the button at x 525.
 */
const pack = custom(
  'CardTableGiftBox',
  { width: 620, height: 142 },
  {
    imgRow: image({ ...skins.row, width: 620, height: 140 }),
    item: list({ x: 20, y: 17, height: 106, spaceX: 8, horizontal: true, cell: rewardCell() }),
    count: label({ x: 450, y: 28, width: 150, align: 'center', color: textColor.onPaper }),
    buy: pushButton('', 'orange', { ...inRow, x: 525, y: 90 }),
  },
);

/** Packs for the summons of an event. */
export class dianjiang1UI extends view(
  'dianjiang1',
  {
    ...windowFrame('点将礼包', width, height),
    listGift: list({ x: 40, y: 78, width: 620, height: 446, spaceY: 8, cell: pack }),
  },
  inMiddle(width, height),
) {}
