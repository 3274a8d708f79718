/*
 * Lays out a window that lists heroes above the price of waking them and two buttons.
 */
import { box, view } from '#engine';
import { pricePlate } from '../kit/cells';
import { cancelButton, inMiddle, pushButton, windowFrame } from '../kit/frames';
import { hurtHeroes, listGround } from './expeditionParts';

/**
 * The width puts the middle at 355: the price plate, 220 wide from 245, is centred there, and the
 * buttons at 210 and 500 are each 145 away.
 */
const size = { width: 710, height: 860 } as const;

/** The fallen are woken with an item. */
export class yuanzheng2UI extends view(
  'yuanzheng2',
  {
    boxWindow: box(size, {
      ...windowFrame('复活英雄', size.width, size.height),
      boxList: listGround(76, size.width, 590),
      listHeros: hurtHeroes(92, 560),
      imgCost: pricePlate('imgItem', 'labItemNum', { x: 245, y: 682, width: 220 }),
      btnCancel: cancelButton({ x: 210, y: 778 }),
      btnUse: pushButton('复 活', 'orange', { x: 500, y: 778 }),
    }),
  },
  inMiddle(size.width, size.height),
) {}
