import { list, view } from '#engine';
import { inMiddle } from '../kit/frames';
import { trooper } from './dreamParts';
import { potionFrame, potionWidth } from './potionParts';

const height = 530;

/** A potion heals one of the party. */
export class dreamlandTipsUI extends view(
  'dreamlandTips',
  {
    ...potionFrame('治疗药剂', '治 疗', height),
    listTroops: list({
      x: 20,
      y: 270,
      width: 626,
      height: 132,
      spaceX: -2,
      horizontal: true,
      selectEnable: true,
      cell: trooper(),
    }),
  },
  inMiddle(potionWidth, height),
) {}
