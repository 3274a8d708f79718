/*
 * Lays out the potion window for driving off a foe: the shared potion frame, a selectable row of
 * foes, and a price with a buy button. The note about missing targets lies inside the list's own
 * band, 290 to 440.
 */
import { label, list, view } from '#engine';
import { pricePlate } from '../kit/cells';
import { inMiddle, smallButton } from '../kit/frames';
import { fontSize, textColor } from '../kit/theme';
import { foe } from './dreamParts';
import { potionFrame, potionWidth } from './potionParts';

/**
 * The frame puts its buttons at 640 - 62 = 578, below the price.
 */
const height = 640;

/** A potion drives a guard or the boss away. */
export class dreamlandTips1UI extends view(
  'dreamlandTips1',
  {
    ...potionFrame('驱散药剂', '驱 散', height),
    listSubs: list({
      centerX: 0,
      y: 290,
      height: 150,
      spaceX: 12,
      horizontal: true,
      selectEnable: true,
      cell: foe({ input: 'on' }),
    }),
    labNoTargetTip: label({
      centerX: 0,
      y: 350,
      text: '当前无可驱散目标',
      fontSize: fontSize.normal,
      color: textColor.onPaperSoft,
    }),
    imgPrice: pricePlate('imgPotCost', 'labPotCost', { x: 160, y: 472, width: 200 }),
    btnBuy: smallButton('购买一瓶', 'yellow', { x: 470, y: 494, width: 160 }),
  },
  inMiddle(potionWidth, height),
) {}
