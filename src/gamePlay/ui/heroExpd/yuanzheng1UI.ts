/*
 * Lays out the window that lists the expedition's heroes under a note on the rule. The ground
 * starts at 88 and the list at 104, which keeps the cells 16 inside its upper edge.
 */
import { box, view } from '#engine';
import { emptyNote, inMiddle, windowFrame } from '../kit/frames';
import { hurtHeroes, listGround, ruleNote } from './expeditionParts';

const size = { width: 710, height: 900 } as const;

/** The heroes of the expedition. */
export class yuanzheng1UI extends view(
  'yuanzheng1',
  {
    boxWindow: box(size, {
      ...windowFrame('远征英雄', size.width, size.height),
      labRule: ruleNote({ x: 0, y: 56, width: 660 }),
      boxList: listGround(88, size.width, 772),
      listHeros: hurtHeroes(104, 742),
      imgNull: emptyNote({ y: 300 }),
    }),
  },
  inMiddle(size.width, size.height),
) {}
