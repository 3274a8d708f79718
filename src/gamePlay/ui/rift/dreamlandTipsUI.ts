/*
 * Adds a selectable row of troopers to the shared potion frame.
 */
import { list, view } from '#engine';
import { inMiddle } from '../kit/frames';
import { trooper } from './dreamParts';
import { potionFrame, potionWidth } from './potionParts';

/**
 * Puts the frame's buttons at 560 - 62 = 498, below the list, which ends at 294 + 132 = 426.
 */
const height = 560;

/** A potion heals one of the party. */
export class dreamlandTipsUI extends view(
  'dreamlandTips',
  {
    ...potionFrame('治疗药剂', '治 疗', height),
    listTroops: list({
      x: 32,
      y: 294,
      width: 660,
      height: 132,
      spaceX: 4,
      horizontal: true,
      selectEnable: true,
      cell: trooper(),
    }),
  },
  inMiddle(potionWidth, height),
) {}
